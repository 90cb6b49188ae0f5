#include "game/features/dailyquest/DailyQuestController.h"

#include "game/features/player/CoinRunePanel.h"
#include "game/frame/ViewManager.h"

void DailyQuestController::showCoinRuneDetail(int cost, int coinsPerUse) {
    ViewManager::instance().coinRune().setRuneInfo(cost, coinsPerUse);
    ViewManager::instance().coinRune().show();
}

void DailyQuestController::autoUseCoinRune() {
    if (ViewManager::instance().coinRune().autoUseChecked())
        DailyQuestMessages::CG_AUTO_USE(true);
}
