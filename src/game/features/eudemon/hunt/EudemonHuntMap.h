#pragma once
#include "game/features/eudemon/hunt/EudemonHuntGridCell.h"

#include <array>

class EudemonHuntPathHighlighter;
class EudemonHuntPathLock;
struct EudemonHuntRecord;

// The map of the hunt: where the player is, whom he has met already, and which ways lead on. Some players may lock a
// way so that the hunt takes another one.
class EudemonHuntMap : public Sprite {
public:
    EudemonHuntMap();

    void setHuntInfo(const EudemonHuntRecord& hunt);
    void setHuntLocks(const std::vector<int>& cells); // the ways there are locked as well
    void setLockRight(int vipLevel);                  // counts from the next `setHuntInfo` on
    void clear();                                     // nothing moves any more

    int curIndex() const { return curIndex_; }
    EudemonHuntGridCell& cell(int index) const { return *cells_.at(size_t(index)); }
    static int priceOf(const EudemonHuntGridCell& cell) {
        return EudemonConstants::YOULI_PAYCOIN.at(size_t(cell.index));
    }

    Callback<void()> huntCallBack;                     // a tap where the player is
    Callback<void(int target, int gold)> lockCallBack; // he wants to lock the way there

private:
    void addLines();
    void showLocks();
    std::string whyNot() const; // he cannot lock one more; empty when he can
    std::string lockTip(const EudemonHuntPathLock& lock) const;
    void onCell(EudemonHuntGridCell& tapped);
    void onLock(int target);
    int lockPrice(int target) const;

    std::array<Ref<EudemonHuntGridCell>, EudemonConstants::MAPGRIDS_NUM> cells_;
    const Ref<EudemonHuntPathHighlighter> highlight_;
    std::vector<Ref<EudemonHuntPathLock>> locks_; // on all ways from here
    int curIndex_ = 0;
    bool isLockRight_ = false;
};
