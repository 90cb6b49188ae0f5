#pragma once
#include "core/mvc/IController.h"
#include "game/features/shop/MarketGoodsRecord.h"
#include "game/features/shop/MarketMenuRecord.h"

// What the mall sells, and what of it the player may see.
class MallController : public IController {
public:
    using Goods = std::vector<Ref<MarketGoodsRecord>>;

    int mallType = 0; // requests name it
    std::vector<MarketMenuRecord> menus;
    std::vector<std::string> marqueeTexts; // news
    Goods mallItems;                       // for the player's level and the present time, in the order of their ids
    Goods hotItems;                        // the hot ones among them

    void updateMall(int type, const std::vector<MarketMenuRecord>& allMenus, const std::vector<std::string>& texts,
                    const Goods& goods); // what the server says
    void refreshMall();                  // the player may see other goods by now

    void clear() override;

private:
    Goods allGoods_;
};
