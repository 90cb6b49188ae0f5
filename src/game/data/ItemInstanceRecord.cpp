#include "game/data/ItemInstanceRecord.h"

Ref<ItemInstanceRecord> ItemInstanceRecord::read(ByteReader &body) {
    const auto item = make<ItemInstanceRecord>();
    item->index = body.readShort();
    item->templateId = body.readInt();
    item->amount = body.readShort();
    item->price = body.readInt();
    item->specProps = body.readList(PropertyPair::read);
    item->baseProps = body.readList(PropertyPair::read);
    item->addonProps = body.readList(PropertyPair::read);
    return item;
}
