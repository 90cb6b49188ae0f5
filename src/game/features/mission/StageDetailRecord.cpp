/*
 * Reads the details of a stage from a message body, with its enemies and battle reports as nested
 * lists.
 */
#include "game/features/mission/StageDetailRecord.h"

MissionMonsterRecord MissionMonsterRecord::read(ByteReader& body) {
    // Values in braces are evaluated from left to right, unlike the arguments of a call, so the
    // reads follow the order of the members. Reordering the members would change how the message
    // is read.
    return {body.readInt(), body.readUTF(), body.readInt(), body.readShort()};
}

StagePlayerRecord StagePlayerRecord::read(ByteReader& body) {
    return {Long64::read(body), body.readUTF(), body.readInt(), body.readUTF()};
}

StageDetailRecord StageDetailRecord::read(ByteReader& body) {
    StageDetailRecord detail;
    detail.stageId = body.readInt();
    detail.missionId = body.readInt();
    detail.name = body.readUTF();
    detail.exp = body.readInt();
    detail.coin = body.readInt();
    detail.yueli = body.readInt();
    detail.monsters = body.readList(MissionMonsterRecord::read);
    detail.rewardItemIds = body.readList(&ByteReader::readInt);
    detail.reports = body.readList(StagePlayerRecord::read);
    detail.monsterForce = body.readInt();
    return detail;
}
