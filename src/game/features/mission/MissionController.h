#pragma once
#include "core/config/SceneTypeIds.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/NotBuilt.h"

class MissionController : public UnbuiltController, public BuildingFunctionHandler {
public:
    int functionId() const override { return SceneTypeIds::FUNC_OPEN_MISSION; }
    bool openFunction(int) override {
        notBuilt("MissionController::openFunction");
        return false;
    }
};
