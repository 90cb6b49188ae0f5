#include "game/data/ShopGoodsRecord.h"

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
