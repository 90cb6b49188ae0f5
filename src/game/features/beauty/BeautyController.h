#pragma once
#include "game/frame/NotBuilt.h"

class BeautyController : public UnbuiltController {
public:
    void showInfo() { notBuilt("BeautyController::showInfo"); } // the button that tells of a beauty to win, or none
};
