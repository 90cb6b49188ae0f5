#pragma once
#include "game/data/ItemInstanceRecord.h"

// What a shop offers.
struct ShopGoodsRecord : Object {
    int goodsId = 0; // names it in the request to buy it
    int templateId = 0;
    int count = 0;            // how many items one gets
    int currency = 0;         // of MoneyAmountText
    std::string currencyName; // stands behind the price
    int price = 0;
    std::vector<PropertyPair> specProps; // of the item
    std::vector<PropertyPair> baseProps;

    static Ref<ShopGoodsRecord> read(ByteReader& body);

    Ref<ItemInstanceRecord> toItem() const; // what one gets
    bool costsMoney() const;                // gold or coins; other prices are paid in things, as incense
    // Whether the other record, perhaps one that has come later, offers the same for the same price.
    bool isSameOffer(const ShopGoodsRecord& other) const;
};
