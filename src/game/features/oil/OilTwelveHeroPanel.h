#pragma once
#include "core/ui/core/WindowView.h"

class TwelveHeroChallengeWindow;

// Leads the player to the next of the twelve heroes. The server opens the window, also after each battle with a hero.
// Its messages: oil/OilMessages.
class OilTwelveHeroPanel : public WindowView {
public:
    OilTwelveHeroPanel();

    // Shows the hero on that step of the ladder, in grey when he is too strong for the player's level. At the top
    // nobody is left.
    void showStep(int step, bool isTop, bool isTooStrong);

private:
    const Ref<TwelveHeroChallengeWindow> window_;
};
