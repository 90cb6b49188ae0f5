#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/data/ShopGoodsRecord.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/NotBuilt.h"

#include <vector>

// The shops that the player can call to him.
class PortableShopController : public IController, public BuildingFunctionHandler {
public:
    // They open when the server has answered.
    void openCarryShop();
    void openMisteryShop() { notBuilt("PortableShopController::openMisteryShop"); }

    void showCarryShopGoods(const std::vector<Ref<ShopGoodsRecord>>& goods); // also unasked, at a shop in the city

    int functionId() const override { return SceneTypeIds::FUNC_OPEN_SHOP; }
    bool openFunction(int) override { return false; } // only the server can

    void init() override {}
    void clear() override {}
};
