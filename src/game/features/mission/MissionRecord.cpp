#include "game/features/mission/MissionRecord.h"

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
    mission->background = body.readUTF();
    mission->remark = body.readUTF();
    mission->entryLevel = body.readInt();
    mission->needPetName = body.readUTF();
    mission->needQuestName = body.readUTF();
    mission->propList = body.readList(PropertyPair::read);
    return mission;
}
