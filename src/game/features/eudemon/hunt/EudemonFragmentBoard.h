#pragma once
#include "game/features/eudemon/hunt/EudemonHuntGridCell.h"

#include <array>

class Button;

// The tokens that the beasts have given to the player. The larger the full square in the upper left corner is, the
// rarer is the beast that he can have for it. Whatever he has twice can be changed into souls.
class EudemonFragmentBoard : public Sprite {
public:
    EudemonFragmentBoard(); // as large as the window, in whose left half everything stands

    void setBagCounts(const std::vector<int>& counts); // by cells; of those that are not named, nothing changes
    std::vector<int> risenCells(const std::vector<int>& counts) const; // which of them are more than what shows
    void playFragmentBomb(int cell);                                   // a token has arrived there

    EudemonHuntGridCell& cell(int index) const { return *cells_.at(size_t(index)); }
    static int kindOf(const EudemonHuntGridCell& cell); // of its eudemon's colour and of the souls, from 1 to 4

    Callback<void()> exchangeCallBack;                 // for the beast of the square that is full
    Callback<void()> exchangeHunCallBack;              // all that is there twice
    Callback<void(EudemonHuntGridCell&)> cellCallBack; // a tap on one

private:
    void showOffer();
    void exchange();
    void exchangeHun();

    const Ref<Sprite> layer_ = make<Sprite>();
    std::array<Ref<EudemonHuntGridCell>, EudemonConstants::MAPGRIDS_NUM> cells_;
    const Ref<BaseTextField> offer_;
    bool isExchangEudemon_ = false; // there is an offer
};
