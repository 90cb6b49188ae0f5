#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/ItemInstanceRecord.h"

#include <optional>

// Goods of the mall.
struct MarketGoodsRecord : DataGridRowBase {
    static constexpr int GOLD = 0, POINTS = 1; // kinds of money

    int id = 0; // the request to buy names it
    std::string name;
    int color = 0;   // the grade of quality
    int price = 0;   // before the discount
    int menuId = 0;  // the category
    int hotFlag = 0; // 1 is hot
    int discountFlag = 0;
    int salePrice = 0;                    // what the player pays
    int moneyType = 0;                    // GOLD, POINTS
    Ref<ItemInstanceRecord> itemInstance; // what the player gets

    static Ref<MarketGoodsRecord> read(ByteReader& body);

    // For one of the MALL_ITEM_... keys: the levels and times for which the goods are sold.
    std::optional<int> limit(int key) const;
    bool isSold(int level, int now) const; // to a player of this level, at this second of the server's clock

    bool isSame(const DataGridRowBase& other) const override; // the same item for the same price
};
