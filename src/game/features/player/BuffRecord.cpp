#include "game/features/player/BuffRecord.h"

Ref<BuffRecord> BuffRecord::read(ByteReader& body) {
    const auto buff = make<BuffRecord>();
    buff->id = body.readInt();
    buff->name = body.readUTF();
    buff->iconId = body.readInt();
    buff->kind = body.readByte();
    buff->desc = body.readUTF();
    buff->extra = body.readInt();
    buff->effectText = body.readUTF();
    buff->propList = body.readList(PropertyPair::read);
    return buff;
}
