/*
 * Reads an item from a message, and tells whether two records mean the same item.
 */
#include "game/data/ItemInstanceRecord.h"

#include "game/config/GamePropertyKeys.h"

Ref<ItemInstanceRecord> ItemInstanceRecord::read(ByteReader& body) {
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

bool ItemInstanceRecord::isSame(const ItemInstanceRecord* a, const ItemInstanceRecord* b) {
    constexpr int UUID = GamePropertyKeys::ITEM_UUID;
    // Items without an ITEM_UUID both yield the empty text here, so between two of them the
    // template alone decides.
    return a && b && a->templateId == b->templateId && getSpecProByKey(a, UUID) == getSpecProByKey(b, UUID);
}
