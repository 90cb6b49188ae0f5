/*
 * A placeholder that answers for the building function FUNC_HUNT_FATE: openFunction() reports that
 * it is not built and returns false.
 */
#pragma once
#include "core/config/SceneTypeIds.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/NotBuilt.h"

class FateSlotController : public UnbuiltController, public BuildingFunctionHandler {
public:
    int functionId() const override { return SceneTypeIds::FUNC_HUNT_FATE; }
    bool openFunction(int) override {
        notBuilt("FateSlotController::openFunction");
        return false;
    }
};
