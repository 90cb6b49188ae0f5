/*
 * Reads the goods of the mall from a message, tells whether they are on sale for a player, and
 * compares them with another row. The limits on level and time lie among the addonProps of the
 * item, so limit, isSold and isSame all need the itemInstance that read fills in.
 */
#include "game/features/shop/MarketGoodsRecord.h"

#include "game/config/GamePropertyKeys.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Keys = GamePropertyKeys;

Ref<MarketGoodsRecord> MarketGoodsRecord::read(ByteReader& body) {
    const auto goods = make<MarketGoodsRecord>();
    goods->id = body.readInt();
    goods->name = body.readUTF();
    goods->color = body.readByte();
    goods->price = body.readInt();
    goods->menuId = body.readByte();
    goods->hotFlag = body.readByte();
    goods->discountFlag = body.readByte();
    goods->salePrice = body.readInt();
    goods->moneyType = body.readByte();
    goods->itemInstance = ItemInstanceRecord::read(body);
    // Read and dropped: these pairs stand behind the item in the message, and the reader must be
    // past them before the next goods begin.
    body.readList(PropertyPair::read);
    return goods;
}

std::optional<int> MarketGoodsRecord::limit(int key) const {
    const auto found = std::ranges::find(itemInstance->addonProps, key, &PropertyPair::key);
    return found == itemInstance->addonProps.end() ? std::nullopt : std::optional(toInt(found->value));
}

// A time without a beginning or an end does not count.
bool MarketGoodsRecord::isSold(int level, int now) const {
    const std::optional<int> start = limit(Keys::MALL_ITEM_START_TIME), stop = limit(Keys::MALL_ITEM_STOP_TIME);
    // A missing level limit is replaced by the player's own level and so passes. With a minimum of
    // 40 and no maximum, level 30 fails at 40 <= 30, while level 40 passes both tests.
    return limit(Keys::MALL_ITEM_MIN_LEVEL).value_or(level) <= level &&
           limit(Keys::MALL_ITEM_MAX_LEVEL).value_or(level) >= level &&
           (!start || !stop || (*start <= now && now <= *stop));
}

bool MarketGoodsRecord::isSame(const DataGridRowBase& other) const {
    const auto* goods = dynamic_cast<const MarketGoodsRecord*>(&other);
    return goods && id == goods->id && salePrice == goods->salePrice && moneyType == goods->moneyType &&
           itemInstance->templateId == goods->itemInstance->templateId &&
           itemInstance->amount == goods->itemInstance->amount;
}
