#pragma once
#include "game/frame/NotBuilt.h"

class WorldBossController : public UnbuiltController {
public:
    // After a battle: leaves the boss if he has gone meanwhile.
    void closeBossIfPending() { notBuilt("WorldBossController::closeBossIfPending"); }
};
