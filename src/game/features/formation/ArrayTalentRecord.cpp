/*
 * Builds a talent from a message; the reads must follow the order of the fields on the wire, so
 * even a value that nobody needs has to be read to reach the properties behind it.
 */
#include "game/features/formation/ArrayTalentRecord.h"

Ref<ArrayTalentRecord> ArrayTalentRecord::read(ByteReader& body) {
    const auto talent = make<ArrayTalentRecord>();
    talent->id = body.readInt();
    talent->type = body.readInt();
    talent->name = body.readUTF();
    talent->levelFull = body.readByte();
    talent->level = body.readInt();
    talent->img = body.readUTF();
    talent->desc = body.readUTF();
    talent->rankVal = body.readInt();
    talent->needYueli = body.readInt();
    talent->needLevel = body.readInt();
    body.readInt(); // a third one, shown nowhere
    talent->props = body.readList(PropertyPair::read);
    return talent;
}
