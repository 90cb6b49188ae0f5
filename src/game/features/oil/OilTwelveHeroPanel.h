#pragma once
#include "core/ui/core/WindowView.h"

class TwelveHeroChallengeWindow;

// Leads the player to the next of the twelve heroes. The server opens the window, also after each battle with a hero.
// Its messages: oil/OilMessages.
class OilTwelveHeroPanel : public WindowView {
public:
    OilTwelveHeroPanel();

    // Shows the hero of that step on the ladder. At the top is none. A hero who is too strong for the player's level is
    // grey.
    void showStep(int step, bool isTop, bool isTooStrong);

private:
    const Ref<TwelveHeroChallengeWindow> window_;
};
