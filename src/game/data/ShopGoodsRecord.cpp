/*
 * Reads a shop's offer from a message, makes an item record of it, and compares offers.
 */
#include "game/data/ShopGoodsRecord.h"

#include "core/ui/txt/MoneyAmountText.h"

#include <tuple>

Ref<ShopGoodsRecord> ShopGoodsRecord::read(ByteReader& body) {
    const auto goods = make<ShopGoodsRecord>();
    goods->goodsId = body.readInt();
    goods->templateId = body.readInt();
    goods->count = body.readShort();
    goods->currency = body.readShort();
    goods->currencyName = body.readUTF();
    goods->price = body.readInt();
    goods->specProps = body.readList(PropertyPair::read);
    goods->baseProps = body.readList(PropertyPair::read);
    return goods;
}

// Slot, price, bag and owner keep their defaults, and goodsId is not carried over.
Ref<ItemInstanceRecord> ShopGoodsRecord::toItem() const {
    const auto item = make<ItemInstanceRecord>();
    item->templateId = templateId;
    item->amount = count;
    item->specProps = specProps;
    item->baseProps = baseProps;
    return item;
}

bool ShopGoodsRecord::costsMoney() const {
    // Counts on MoneyAmountText numbering the kinds of money up to CION and everything else above
    // it.
    return currency <= MoneyAmountText::CION;
}

bool ShopGoodsRecord::isSameOffer(const ShopGoodsRecord& other) const {
    const auto offer = [](const ShopGoodsRecord& goods) {
        // A change of currencyName or of the properties alone still leaves the offer the same.
        return std::tie(goods.goodsId, goods.templateId, goods.count, goods.currency, goods.price);
    };
    return offer(*this) == offer(other);
}
