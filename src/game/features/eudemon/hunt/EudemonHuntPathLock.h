#pragma once
#include "core/ui/img/IconButton.h"

// The lock on the way from the present cell of the hunt to a neighbour. It is pale as long as it is open.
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
