/*
 * Reads one person of the city from a byte stream.
 */
#include "game/features/holycity/HegemonyCityPointRecord.h"

#include "game/data/PropertyPair.h"

HegemonyCityPointRecord HegemonyCityPointRecord::read(ByteReader& body) {
    HegemonyCityPointRecord person;
    // The order of the reads is the order of the fields in the stream; swapping two would garble
    // all that follows.
    person.id = body.readInt();
    person.name = body.readUTF();
    person.figureImg = body.readUTF();
    person.mapHeadImg = body.readUTF();
    person.groupHeadImg = body.readUTF();
    person.bodyImg = body.readUTF();
    person.x = body.readShort();
    person.y = body.readShort();
    // Still has to be read, so that the reader stands behind this record.
    body.readList(PropertyPair::read); // nothing shows them
    return person;
}
