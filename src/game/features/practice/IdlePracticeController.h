#pragma once
#include "game/frame/NotBuilt.h"

class IdlePracticeController : public UnbuiltController {
public:
    // Does nothing when the player may not practise, and says so with `warn`.
    void startPractice(bool /*warn*/) { notBuilt("IdlePracticeController::startPractice"); }
    void stopPractice() { notBuilt("IdlePracticeController::stopPractice"); }
    void resetIdleTimer() { notBuilt("IdlePracticeController::resetIdleTimer"); } // the player has done something
};
