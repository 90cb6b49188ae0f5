/*
 * Builds the records of daily quests from a message. Each reader takes its fields in the order in
 * which they are sent, so no read may be moved or left out.
 */
#include "game/features/dailyquest/DailyQuestInfo.h"

DailyQuestTargetRecord DailyQuestTargetRecord::read(ByteReader& body) {
    const int subType = body.readByte();
    return {subType, body.readByte()};
}

DailyQuestRewardRecord DailyQuestRewardRecord::read(ByteReader& body) {
    const std::string name = body.readUTF();
    const int count = body.readShort();
    return {name, count, body.readByte()};
}

DailyQuestItemRecord DailyQuestItemRecord::read(ByteReader& body) {
    const int itemTmplId = body.readInt();
    const std::string name = body.readUTF();
    return {itemTmplId, name, body.readByte()};
}

DailyQuestStateRecord DailyQuestStateRecord::read(ByteReader& body) {
    // refreshCost finds a price by its place in the list and not by this id.
    const int id = body.readByte();
    return {id, body.readInt()};
}

DailyQuestTipRecord DailyQuestTipRecord::read(ByteReader& body) {
    const int bonusKind = body.readByte();
    return {bonusKind, body.readUTF()};
}
