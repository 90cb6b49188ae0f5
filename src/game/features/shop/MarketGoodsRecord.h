#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/ItemInstanceRecord.h"

#include <optional>

// What the mall sells.
struct MarketGoodsRecord : DataGridRowBase {
    static constexpr int INGOTS = 0, POINTS = 1; // kinds of money

    int id = 0; // names it in the request to buy it
    std::string name;
    int color = 0;   // the grade of quality
    int price = 0;   // before the discount
    int menuId = 0;  // the category
    int hotFlag = 0; // 1 is hot
    int discountFlag = 0;
    int salePrice = 0; // what it costs
    int moneyType = 0;
    Ref<ItemInstanceRecord> itemInstance; // what one gets

    static Ref<MarketGoodsRecord> read(ByteReader& body);

    // One of the MALL_ITEM_... keys: the levels and times for which it is sold.
    std::optional<int> limit(int key) const;
    bool isSold(int level, int now) const; // to a player of that level, at that second of the server

    bool isSame(const DataGridRowBase& other) const override; // offers the same for the same price
};
