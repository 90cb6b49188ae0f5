#pragma once
#include "core/mvc/IController.h"
#include "game/features/shop/MarketGoodsRecord.h"
#include "game/features/shop/MarketMenuRecord.h"

// Keeps what the mall sells, and finds out which of the goods the player may see.
class MallController : public IController {
public:
    using Goods = std::vector<Ref<MarketGoodsRecord>>;

    int mallType = 0; // which mall the server has opened; requests name it
    std::vector<MarketMenuRecord> menus;
    std::vector<std::string> marqueeTexts; // news
    Goods mallItems; // goods for the player's level and the present time, in the order of their ids
    Goods hotItems;  // the hot ones among them

    void updateMall(int type, const std::vector<MarketMenuRecord>& allMenus, const std::vector<std::string>& texts,
                    const Goods& goods); // the server has told what there is
    void refreshMall();                  // time has passed, or the player has another level

    void clear() override;

private:
    Goods allGoods_;
};
