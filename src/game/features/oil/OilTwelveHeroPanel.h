#pragma once
#include "core/ui/core/WindowView.h"

class TwelveHeroChallengeWindow;

// Leads the player to the hero whom he can challenge next. The server opens it, also after each of those battles.
class OilTwelveHeroPanel : public WindowView {
public:
    OilTwelveHeroPanel();

    // The hero, by his step on the ladder. At the top there is none; a player whose level is too low cannot fight yet.
    void showStep(int step, bool isTop, bool isTooStrong);

private:
    const Ref<TwelveHeroChallengeWindow> window_;
};
