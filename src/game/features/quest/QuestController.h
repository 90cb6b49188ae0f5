#pragma once
#include "game/frame/NotBuilt.h"

class QuestController : public UnbuiltController {
public:
    void refreshAcceptQuests() { notBuilt("QuestController::refreshAcceptQuests"); }
};
