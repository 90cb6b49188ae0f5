#include "game/features/generals/HireablePetRecord.h"

#include "core/utils/StringUtil.h"

PetTemplateRecord PetTemplateRecord::read(ByteReader& body) {
    PetTemplateRecord pet;
    pet.tmplId = body.readInt();
    pet.name = StringUtil::getPlayerName(body.readUTF());
    pet.level = body.readInt();
    body.readInt(); // the general's present life, which no window shows
    body.readInt(); // and the full one
    pet.strength = body.readInt();
    pet.uniqueSkill = body.readInt(); // before the intellect, unlike in PetInfoRecord
    pet.intellect = body.readInt();
    pet.job = body.readInt();
    pet.skillName = body.readUTF();
    pet.skillDesc = body.readUTF();
    pet.head = body.readUTF();
    return pet;
}

Ref<HireablePetRecord> HireablePetRecord::read(ByteReader& body) {
    const auto pet = make<HireablePetRecord>();
    pet->recommend = body.readInt();
    pet->needPrestige = body.readInt();
    body.readInt(); // without a use
    pet->needCoin = body.readInt();
    body.readInt(); // without a use
    pet->returnFlag = body.readInt();
    pet->petTemplate = PetTemplateRecord::read(body);
    pet->props = body.readList(PropertyPair::read);
    return pet;
}
