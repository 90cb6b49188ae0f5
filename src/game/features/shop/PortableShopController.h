#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/features/shop/MysteryShopRecord.h"

// The shops that the player can call from anywhere, and the goods that a window sells because the player lacks them
// there.
class PortableShopController : public IController, public BuildingFunctionHandler {
public:
    void openCarryShop();       // the shop opens when the server answers
    void openMisteryShop();     // the same, but at once when the server has told of the goods a short while ago
    void requestMisteryGoods(); // new goods for the mystery shop, while it is open

    MysteryShopRecord& misteryShop(); // what the shop has for the present player

    // ---- What the server says

    // The server also sends the first of these when the player enters a shop in the city.
    void showCarryShopGoods(const std::vector<Ref<ShopGoodsRecord>>& goods);
    void showMisteryGoods(int refreshTime, const std::vector<Ref<ShopGoodsRecord>>& goods);
    void showMisteryRecords(const std::vector<std::string>& lines);
    void setMisteryGoodsState(int bought);
    void showSingleGoods(const Ref<ShopGoodsRecord>& goods);

    int functionId() const override { return SceneTypeIds::FUNC_OPEN_SHOP; }
    bool openFunction(int) override { return false; } // the server opens the shops in the city

private:
    MysteryShopRecord misteryShop_;
};
