/*
 * Passes the step to its window first and then shows it, so the content is set beforehand.
 */
#include "game/features/oil/OilTwelveHeroPanel.h"

#include "game/features/oil/TwelveHeroChallengeWindow.h"

OilTwelveHeroPanel::OilTwelveHeroPanel() : window_(own<TwelveHeroChallengeWindow>()) {}

void OilTwelveHeroPanel::showStep(int step, bool isTop, bool isTooStrong) {
    window_->showStep(step, isTop, isTooStrong);
    show();
}
