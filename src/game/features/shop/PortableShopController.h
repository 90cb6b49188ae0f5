#pragma once
#include "core/config/SceneTypeIds.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/NotBuilt.h"

class PortableShopController : public UnbuiltController, public BuildingFunctionHandler {
public:
    // They open when the server has answered.
    void openCarryShop() { notBuilt("PortableShopController::openCarryShop"); }
    void openMisteryShop() { notBuilt("PortableShopController::openMisteryShop"); }

    int functionId() const override { return SceneTypeIds::FUNC_OPEN_SHOP; }
    bool openFunction(int) override { return false; } // only the server can
};
