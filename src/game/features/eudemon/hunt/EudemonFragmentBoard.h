#pragma once
#include "game/features/eudemon/hunt/EudemonHuntGridCell.h"
#include "runtime/base/Value.h"

#include <array>

// The tokens that the player has got from the eudemons of the map. The larger the full square in the upper left corner
// is, the rarer is the eudemon that comes along for it. Spare tokens can be changed into souls.
class EudemonFragmentBoard : public Sprite {
public:
    EudemonFragmentBoard(); // as large as the window; everything stands in the left half

    // A count for each cell. A short list leaves the other cells as they are.
    void setBagCounts(const std::vector<int>& counts);
    std::vector<int> risenCells(const std::vector<int>& counts) const; // cells that show fewer tokens than these
    void playFragmentBomb(int cell);                                   // a token has arrived in this cell

    bool hasOffer() const { return hasOffer_; } // the tokens are enough for an eudemon
    bool hasSpares() const;                     // some cell has more than one
    Value::List counts() const;

    EudemonHuntGridCell& cell(int index) const { return *cells_.at(size_t(index)); }
    // The kind of souls for the tokens of a cell, 1 to 4. It is also the colour of the eudemon that lives there.
    static int kindOf(const EudemonHuntGridCell& cell);

    Callback<void()> exchangeCallBack;     // the player wants an eudemon for the full square
    Callback<void()> exchangeHunCallBack;  // the player wants souls for all spare tokens
    Callback<void(int cell)> cellCallBack; // a tap on a cell

private:
    void showOffer();

    const Ref<Sprite> layer_ = make<Sprite>();
    std::array<Ref<EudemonHuntGridCell>, EudemonConstants::MAPGRIDS_NUM> cells_;
    const Ref<BaseTextField> offer_;
    bool hasOffer_ = false;
};
