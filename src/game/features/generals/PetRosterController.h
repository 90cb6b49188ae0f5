#pragma once
#include "core/config/SceneTypeIds.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/NotBuilt.h"

class PetRosterController : public UnbuiltController, public BuildingFunctionHandler {
public:
    Ref<PetInfoRecord> getSelectedPet() const {
        notBuilt("PetRosterController::getSelectedPet");
        return nullptr;
    }

    int functionId() const override { return SceneTypeIds::FUNC_HIRE_PET; }
    bool openFunction(int) override { return false; } // only the server can
};
