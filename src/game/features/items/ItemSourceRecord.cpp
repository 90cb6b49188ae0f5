/*
 * Reads one material from a message, field by field in the order in which they arrive.
 */
#include "game/features/items/ItemSourceRecord.h"

Ref<ItemSourceRecord> ItemSourceRecord::read(ByteReader& body) {
    const auto source = make<ItemSourceRecord>();
    source->templateId = body.readInt();
    source->name = body.readUTF();
    source->needCount = body.readShort();
    // Read only to be dropped: without it the colour and all that follows would be taken from the
    // wrong bytes.
    body.readUTF(); // its icon
    source->color = body.readByte();
    source->itemType = body.readByte();
    source->pathTarget = FindPathTargetRecord::read(body);
    source->sourceName = body.readUTF();
    return source;
}
