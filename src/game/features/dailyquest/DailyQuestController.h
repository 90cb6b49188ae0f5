#pragma once
#include "game/features/dailyquest/DailyQuestMessages.h"
#include "game/frame/NotBuilt.h"

class DailyQuestController : public UnbuiltController {
public:
    bool hasFinishedTarget() const {
        notBuilt("DailyQuestController::hasFinishedTarget");
        return false;
    }
    void requestCoinRuneDetail() { DailyQuestMessages::CG_USE_CR_DETAIL(); } // the answer opens its window
    void showCoinRuneDetail(int cost, int coinsPerUse);
    void autoUseCoinRune(); // where the player has ticked that
};
