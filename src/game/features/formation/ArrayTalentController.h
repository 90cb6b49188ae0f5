#pragma once
#include "core/mvc/Notification.h"
#include "game/frame/NotBuilt.h"

class ArrayTalentController : public UnbuiltController {
public:
    // Answers DEPLOYDRAG: a general's id and the position that he takes in the chosen formation, -1 for none.
    void deployDragHandler(const Notification&) { notBuilt("ArrayTalentController::deployDragHandler"); }
};
