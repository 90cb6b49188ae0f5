#pragma once
#include "game/frame/NotBuilt.h"

class DailyQuestController : public UnbuiltController {
public:
    bool hasFinishedTarget() const {
        notBuilt("DailyQuestController::hasFinishedTarget");
        return false;
    }
};
