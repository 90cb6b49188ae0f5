#include "game/features/items/ItemSourceRecord.h"

Ref<ItemSourceRecord> ItemSourceRecord::read(ByteReader& body) {
    const auto source = make<ItemSourceRecord>();
    source->templateId = body.readInt();
    source->name = body.readUTF();
    source->needCount = body.readShort();
    source->icon = body.readUTF();
    source->color = body.readByte();
    source->itemType = body.readByte();
    source->pathTarget = FindPathTargetRecord::read(body);
    source->sourceName = body.readUTF();
    return source;
}
