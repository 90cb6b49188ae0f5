#pragma once
#include "game/frame/NotBuilt.h"

class TutorialController : public UnbuiltController {
public:
    void showFunctionOpen(int /*rightId*/) { notBuilt("TutorialController::showFunctionOpen"); }
};
