/*
 * Reads a buff field by field in wire order; the values it drops must still be read, or the next
 * fields and records would be misread.
 */
#include "game/features/player/BuffRecord.h"

#include "game/data/PropertyPair.h"

Ref<BuffRecord> BuffRecord::read(ByteReader& body) {
    const auto buff = make<BuffRecord>();
    buff->id = body.readInt();
    buff->name = body.readUTF();
    buff->iconId = body.readInt();
    body.readByte(); // its kind
    buff->desc = body.readUTF();
    body.readInt();
    buff->effectText = body.readUTF();
    body.readList(PropertyPair::read);
    return buff;
}
