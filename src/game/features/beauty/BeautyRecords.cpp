/*
 * Decodes the beauty records from a message body, with one read function for each record. Every
 * function takes its fields from the reader in a fixed order, and the reader moves on with each
 * call. The order of the statements is therefore the layout of the message: a line moved or left
 * out shifts whatever is read after it. Nested lists hand an element's own read function to the
 * reader, so a level record brings its skills along.
 */
#include "game/features/beauty/BeautyRecords.h"

BeautyRecord BeautyRecord::read(ByteReader& body) {
    BeautyRecord beauty;
    beauty.beautyId = body.readInt();
    beauty.name = body.readUTF();
    beauty.head = body.readUTF();
    beauty.body = body.readUTF();
    beauty.rewardType = body.readByte();
    beauty.touchTimesMax = body.readInt();
    beauty.touchCountMax = body.readInt();
    beauty.touchGain = body.readInt();
    beauty.touchTipValue = body.readInt();
    beauty.needCoin = body.readInt();
    beauty.needYuanbao = body.readInt();
    beauty.needPlayerLevel = body.readInt();
    beauty.needPrestige = body.readInt();
    beauty.needBeautyId = body.readInt();
    beauty.color = body.readInt();
    beauty.needItems = body.readList(&ByteReader::readUTF);
    beauty.propList = body.readList(PropertyPair::read);
    return beauty;
}

BeautyStateRecord BeautyStateRecord::read(ByteReader& body) {
    BeautyStateRecord state;
    state.beautyId = body.readInt();
    state.status = body.readByte();
    state.touchCount = body.readInt();
    state.touchTimes = body.readInt();
    // The record has no place for this list, but it must still be taken from the reader. Otherwise
    // whatever is read next would start in the middle of this state.
    body.readList(PropertyPair::read);
    return state;
}

BeautyResultRecord BeautyResultRecord::read(ByteReader& body) {
    // The id comes first in the message, so it is taken before the return statement reads the
    // result.
    const int beautyId = body.readInt();
    return {beautyId, body.readInt()};
}

BeautySignRecord BeautySignRecord::read(ByteReader& body) {
    BeautySignRecord condition;
    condition.beautyId = body.readInt();
    condition.extraType = body.readInt();
    condition.needValue = body.readInt();
    condition.actText = body.readUTF();
    return condition;
}

BeautyActionResultRecord BeautyActionResultRecord::read(ByteReader& body) {
    BeautyActionResultRecord act;
    act.beautyId = body.readInt();
    act.result = body.readInt();
    act.propList = body.readList(PropertyPair::read);
    return act;
}

BeautySkillRecord BeautySkillRecord::read(ByteReader& body) {
    BeautySkillRecord skill;
    skill.skillId = body.readInt();
    skill.skillIcon = body.readUTF();
    skill.skillType = body.readInt();
    skill.skillName = body.readUTF();
    skill.skillDesc = body.readUTF();
    skill.useCount = body.readInt();
    skill.skillEndTime = body.readInt();
    skill.spreadCount = body.readByte();
    skill.scaleCost = body.readInt();
    // Only the byte 1 means ripe; another value counts as not ripe.
    skill.isRipe = body.readByte() == 1;
    // Read and dropped. Skills follow one another in the list of BeautySkillLevelRecord, so bytes
    // left here would spoil the next one.
    body.readList(PropertyPair::read);
    return skill;
}

BeautySkillLevelRecord BeautySkillLevelRecord::read(ByteReader& body) {
    BeautySkillLevelRecord learned;
    learned.beautyId = body.readInt();
    learned.level = body.readInt();
    learned.exp = body.readInt();
    learned.maxExp = body.readInt();
    learned.skillInfo = body.readList(BeautySkillRecord::read);
    return learned;
}
