#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/features/shop/MysteryShopRecord.h"

// The shops that the player can call to him, and the goods that a window offers him because he lacks them there.
class PortableShopController : public IController, public BuildingFunctionHandler {
public:
    // They open when the server has answered.
    void openCarryShop();
    void openMisteryShop(); // at once, when the server has told a short while ago what there is

    MysteryShopRecord& misteryShop(); // of whoever plays now

    // ---- What the server says

    void showCarryShopGoods(const std::vector<Ref<ShopGoodsRecord>>& goods); // also unasked, at a shop in the city
    void showMisteryGoods(int refreshTime, const std::vector<Ref<ShopGoodsRecord>>& goods);
    void showMisteryRecords(const std::vector<std::string>& lines);
    void setMisteryGoodsState(int bought);
    void showSingleGoods(const Ref<ShopGoodsRecord>& goods);

    int functionId() const override { return SceneTypeIds::FUNC_OPEN_SHOP; }
    bool openFunction(int) override { return false; } // only the server can

    void clear() override;

private:
    MysteryShopRecord misteryShop_;
};
