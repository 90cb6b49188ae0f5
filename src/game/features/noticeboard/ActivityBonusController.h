#pragma once
#include "game/frame/NotBuilt.h"

class ActivityBonusController : public UnbuiltController {
public:
    void onBonusStatus(int /*bonusId*/, int /*status*/, int /*type*/) {
        notBuilt("ActivityBonusController::onBonusStatus");
    }
};
