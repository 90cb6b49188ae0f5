#pragma once
#include "core/ui/img/IconButton.h"

// The lock on the way from the player's cell of the hunt to a neighbour. An open lock is pale.
class EudemonHuntPathLock : public IconButton {
public:
    EudemonHuntPathLock(int target, const Callback<void(int target)>& tapped);

    const int target; // the neighbour
    void placeAt(Point middle);
    bool isLocked() const { return isLocked_; }
    void lock();

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    bool isLocked_ = false;
};
