#pragma once
#include "core/config/SceneTypeIds.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/NotBuilt.h"

struct MissionRecord : Object {};
struct StageRecord : Object {
    int id = 0;
};

class MissionController : public UnbuiltController, public BuildingFunctionHandler {
public:
    Ref<MissionRecord> getMission(int) const {
        notBuilt("MissionController::getMission");
        return nullptr;
    }
    // That stage, or the nearest before it that the player can enter; nothing when there is none.
    Ref<StageRecord> getReachableStage(int /*missionId*/, int /*stageId*/) const {
        notBuilt("MissionController::getReachableStage");
        return nullptr;
    }
    bool isInMission() const {
        notBuilt("MissionController::isInMission");
        return false;
    }
    void loadMissionList(int) { notBuilt("MissionController::loadMissionList"); }

    int functionId() const override { return SceneTypeIds::FUNC_OPEN_MISSION; }
    bool openFunction(int) override {
        notBuilt("MissionController::openFunction");
        return false;
    }
};
