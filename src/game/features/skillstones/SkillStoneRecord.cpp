/*
 * Reads one record of a general's refinement from a message; the reads must keep this order, as
 * each moves the reader on.
 */
#include "game/features/skillstones/SkillStoneRecord.h"

#include "game/data/PropertyPair.h"

SkillStoneRecord SkillStoneRecord::read(ByteReader& body) {
    SkillStoneRecord record;
    record.generalId = Long64::read(body);
    record.level = body.readInt();
    record.curExp = body.readInt();
    record.maxExp = body.readInt();
    record.refineCost = body.readInt();
    record.refineDesc = body.readUTF();
    record.levelTipFlag = body.readByte() != 0;
    record.refineEffects = body.readList(SkillStoneEffectRecord::read);
    // Nothing here uses this list, but it must be read to bring the reader to the end of the
    // record.
    body.readList(PropertyPair::read);
    return record;
}
