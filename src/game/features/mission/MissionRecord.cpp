/*
 * Builds a mission from a message body, field by field in the order of the wire.
 */
#include "game/features/mission/MissionRecord.h"

#include "game/data/PropertyPair.h"

Ref<MissionRecord> MissionRecord::read(ByteReader& body) {
    const Ref<MissionRecord> mission = make<MissionRecord>();
    mission->id = body.readInt();
    mission->name = body.readUTF();
    mission->type = body.readShort();
    mission->state = body.readInt();
    mission->progress = body.readInt();
    mission->starCount = body.readInt();
    mission->starTotal = body.readInt();
    mission->icon = body.readUTF();
    body.readUTF(); // a background that is not shown
    body.readUTF(); // a remark that is not shown
    mission->entryLevel = body.readInt();
    mission->needPetName = body.readUTF();
    mission->needQuestName = body.readUTF();
    // The pairs are not kept, but they must be read: otherwise the next mission of a list would
    // start in the middle of this one.
    body.readList(PropertyPair::read);
    return mission;
}
