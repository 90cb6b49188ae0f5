/*
 * Reads an item template in the order of the message. The three lists come last, and the middle
 * one holds materials instead of property pairs.
 */
#include "game/data/ItemTemplateRecord.h"

Ref<ItemTemplateRecord> ItemTemplateRecord::read(ByteReader& body) {
    const auto item = make<ItemTemplateRecord>();
    item->templateId = body.readInt();
    item->type = body.readByte();
    item->name = body.readUTF();
    item->icon = body.readUTF();
    item->color = body.readByte();
    item->desc = body.readUTF();
    item->specProps = body.readList(PropertyPair::read);
    item->needMaterials = body.readList(MaterialNeedRecord::read);
    item->effects = body.readList(PropertyPair::read);
    return item;
}
