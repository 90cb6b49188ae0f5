#pragma once
#include "game/frame/NotBuilt.h"

class IdlePracticeController : public UnbuiltController {
public:
    void stopPractice() { notBuilt("IdlePracticeController::stopPractice"); }
};
