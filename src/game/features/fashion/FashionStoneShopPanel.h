#pragma once
#include "core/mvc/IView.h"
#include "game/data/ShopGoodsRecord.h"

#include <vector>

// The shop for the stones that enchant fashions. It is closed: whoever wants to open it is told so.
class FashionStoneShopPanel : public IView {
public:
    void show() override;
    void close() override {}

    void showStoneGoods(const std::vector<Ref<ShopGoodsRecord>>& goods);
};
