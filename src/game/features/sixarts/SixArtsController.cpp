/*
 * Stores what the server last said and tells the panel which part to draw again. The fields are
 * set before the panel is told, because it reads them back from here.
 */
#include "game/features/sixarts/SixArtsController.h"

#include "game/features/sixarts/SixArtsPanel.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

int SixArtsController::reculturePrice() const {
    // Rises by 5 with each paid throw up to 50: a count of 0 gives 20, 3 gives 35, and 6 or more
    // give 50.
    return std::min(50, 20 + 5 * recultureCount);
}

void SixArtsController::showDice(int newMode, int successes, int recultures) {
    mode = newMode == IDLE ? IDLE : PENDING;
    dice = successes;
    recultureCount = recultures;
    views().sixArts.tell(&SixArtsPanel::updateValues);
}

void SixArtsController::showInfo(int newCulture, int newGas, const std::vector<SixArtsLevelRecord>& levels) {
    // Compared before gas is overwritten. Only the step from some gas to none counts, so a second
    // message with 0 does not set it again.
    const bool isUsedUp = newGas == 0 && gas != 0;
    culture = newCulture;
    gas = newGas;
    arts = levels;
    views().sixArts.tell(&SixArtsPanel::updateArts, isUsedUp);
}

void SixArtsController::showBuffValues(const std::vector<SixArtsValueRecord>& values) {
    buffs = values;
    views().sixArts.tell(&SixArtsPanel::updateBuff);
}

void SixArtsController::clear() {
    mode = UNKNOWN;
    dice = recultureCount = culture = gas = 0;
    arts.clear();
    buffs.clear();
}
