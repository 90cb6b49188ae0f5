#pragma once
#include "game/frame/NotBuilt.h"

class CampBattleController : public UnbuiltController {
public:
    // After a battle: leaves the camp if it has closed meanwhile.
    void exitCampIfPending() { notBuilt("CampBattleController::exitCampIfPending"); }
    bool autoStart() const { // the player fights on by himself
        notBuilt("CampBattleController::autoStart");
        return false;
    }
};
