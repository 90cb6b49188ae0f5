#pragma once
#include "game/features/eudemon/hunt/EudemonHuntGridCell.h"

#include <array>

class EudemonHuntPathHighlighter;
class EudemonHuntPathLock;
struct EudemonHuntRecord;

// The map of the hunt: where the player is, which eudemons he has met, and which ways lead on. VIP players may lock a
// way, so that the hunt takes another one.
class EudemonHuntMap : public Sprite {
public:
    EudemonHuntMap();

    void setHuntInfo(const EudemonHuntRecord& hunt);
    void setHuntLocks(const std::vector<int>& cells); // the ways to these cells are locked as well
    void setLockRight(int vipLevel);                  // holds from the next `setHuntInfo` on
    void clear();                                     // stops the animation

    int curIndex() const { return curIndex_; }
    EudemonHuntGridCell& cell(int index) const { return *cells_.at(size_t(index)); }
    static int priceOf(const EudemonHuntGridCell& cell) {
        return EudemonConstants::YOULI_PAYCOIN.at(size_t(cell.index));
    }

    std::string whyNot() const;      // the reason why no other way can be locked; empty when one can
    bool isOpen(int target) const;   // there is a way from the player's cell to this one, and it is not locked
    int lockPrice(int target) const; // for locking the way there; 0 before the server has told the prices

    Callback<void()> huntCallBack;           // a tap on the cell where the player is
    Callback<void(int target)> lockCallBack; // the player wants to lock the way there

private:
    void addLines();
    void showLocks();
    std::string lockTip(const EudemonHuntPathLock& lock) const;
    void onCell(EudemonHuntGridCell& tapped);

    std::array<Ref<EudemonHuntGridCell>, EudemonConstants::MAPGRIDS_NUM> cells_;
    const Ref<EudemonHuntPathHighlighter> highlight_;
    std::vector<Ref<EudemonHuntPathLock>> locks_; // on all ways that lead on from the player's cell
    int curIndex_ = 0;
    bool isLockRight_ = false;
};
