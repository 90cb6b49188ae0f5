#pragma once
#include "core/ui/core/Button.h"
#include "game/widgets/PriceQuestion.h"

// Switches the steady hand on and off, with which all black dice show their most points. The button shows what the
// server has said of it.
class BlackHouseFullDiceButton : public Button {
public:
    BlackHouseFullDiceButton();

    static constexpr int UNSELECTED = 0, SELECTED = 1;

    void setState(int state);

private:
    void showState(int state);
    Offer switchFrom(int state); // nothing when the server has switched meanwhile
    void msOver() const;

    int state_ = UNSELECTED;
    int answers_ = 0; // of the server
};
