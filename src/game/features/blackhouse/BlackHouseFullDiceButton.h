#pragma once
#include "core/ui/core/Button.h"

// Switches on that every throw is the highest, and off again. The server does so; the button shows what it says.
class BlackHouseFullDiceButton : public Button {
public:
    BlackHouseFullDiceButton();

    static constexpr int UNSELECTED = 0, SELECTED = 1;

    void setState(int state);

private:
    void showState(int state);
    void ask();
    void msOver() const;

    int state_ = UNSELECTED;
};
