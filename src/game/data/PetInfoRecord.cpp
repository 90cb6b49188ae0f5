/*
 * Builds a general's record from a message, field by field in the order in which they were sent.
 */
#include "game/data/PetInfoRecord.h"

#include "core/utils/StringUtil.h"

Ref<PetInfoRecord> PetInfoRecord::read(ByteReader& body) {
    const auto pet = make<PetInfoRecord>();
    pet->petId = Long64::read(body);
    pet->leaderFlag = body.readByte();
    pet->inFormation = body.readByte();
    pet->name = StringUtil::getPlayerName(body.readUTF());
    pet->level = body.readShort();
    pet->bodyImg = body.readUTF();
    pet->job = body.readByte();
    pet->curHp = body.readInt();
    pet->hpMax = body.readInt();
    // Experience is read as Long64, unlike the hit points, which are ints; another width here
    // would shift every field after it.
    pet->curExp = Long64::read(body);
    pet->levelUpExp = Long64::read(body);
    pet->skillName = body.readUTF();
    pet->skillDesc = body.readUTF();
    pet->strength = body.readInt();
    pet->intellect = body.readInt();
    pet->uniqueSkill = body.readInt();
    pet->props = body.readList(PropertyPair::read);
    return pet;
}
