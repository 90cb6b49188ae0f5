/*
 * Builds the boss records from a message body. The fields carry no names there, so the order of
 * the reads is the format: a read that is moved or left out shifts everything after it, including
 * later records of the same list.
 */
#include "game/features/boss/WorldBossRecords.h"

#include "core/utils/StringUtil.h"

WorldBossInfoRecord WorldBossInfoRecord::read(ByteReader& body) {
    WorldBossInfoRecord boss;
    boss.name = body.readUTF();
    boss.level = body.readInt();
    boss.maxHp = body.readInt();
    boss.curHp = body.readInt();
    boss.head = body.readUTF();
    boss.body = body.readUTF();
    boss.standBuildingIds = body.readList(&ByteReader::readInt);
    boss.bossBuildingIds = body.readList(&ByteReader::readInt);
    boss.startTime = body.readInt();
    boss.endTime = body.readInt();
    return boss;
}

BossRankRecord BossRankRecord::read(ByteReader& body) {
    BossRankRecord player;
    // Not kept, but it must be read to reach the name.
    Long64::read(body); // the id of the player
    player.name = StringUtil::getPlayerName(body.readUTF());
    // Read only to step over it to the damage.
    body.readByte(); // man or woman
    player.totalDamage = body.readInt();
    player.heartenPercent = body.readInt();
    return player;
}

BossScenePlayerRecord BossScenePlayerRecord::read(ByteReader& body) {
    BossScenePlayerRecord player;
    player.playerId = Long64::read(body);
    player.name = StringUtil::getPlayerName(body.readUTF());
    player.bodyRes = body.readUTF();
    player.status = body.readByte();
    return player;
}
