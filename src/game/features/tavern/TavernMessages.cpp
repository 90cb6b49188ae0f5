/*
 * Writes the tavern's requests and sends them through the shared NetworkFacade. Each method sends
 * one opcode, with its arguments in the order of the parameters. Order and width of the fields are
 * what the server reads, so they can change only together with it. Nothing is returned here; what
 * the server answers arrives as messages of its own.
 */
#include "game/features/tavern/TavernMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void TavernMessages::CG_OPEN_TAVERN() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_TAVERN);
}

void TavernMessages::CG_OPEN_TAVERN_COLLECT() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_TAVERN_COLLECT);
}

void TavernMessages::CG_VISIT_TAVERN(int operType) {
    // The type travels as one byte and has to fit into it.
    NetworkFacade::instance().send(OpcodeTable::CG_VISIT_TAVERN, ByteWriter().writeByte(operType));
}

void TavernMessages::CG_SELL_HERO(int index) {
    // The body is the same as for hiring; the opcode alone decides what becomes of the card.
    NetworkFacade::instance().send(OpcodeTable::CG_SELL_HERO, ByteWriter().writeByte(index));
}

void TavernMessages::CG_HIRE_HERO(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_HIRE_HERO, ByteWriter().writeByte(index));
}

void TavernMessages::CG_HIRE_COLLECT_HERO(int collectId, int templateId) {
    // Both numbers are ints, so the compiler would not notice if they were swapped.
    NetworkFacade::instance().send(OpcodeTable::CG_HIRE_COLLECT_HERO,
                                   ByteWriter().writeInt(collectId).writeInt(templateId));
}

void TavernMessages::CG_EAT_FOOD_HERO(const Long64& petId, int heroId) {
    // The general goes by his Long64 id, the hero by an int.
    NetworkFacade::instance().send(OpcodeTable::CG_EAT_FOOD_HERO, ByteWriter().write(petId).writeInt(heroId));
}

void TavernMessages::CG_EAT_ALL_FOOD_HERO(const Long64& petId, bool strength, bool uniqueSkill, bool intellect) {
    // The three flags keep the order of the values in TavernHeroData: strength, unique skill,
    // intellect.
    NetworkFacade::instance().send(
        OpcodeTable::CG_EAT_ALL_FOOD_HERO,
        ByteWriter().write(petId).writeBoolean(strength).writeBoolean(uniqueSkill).writeBoolean(intellect));
}

void TavernMessages::CG_SELL_ALL_FOOD(int feedType, bool green, bool blue, bool purple) {
    // The flags keep the order of the boxes in TavernOneKeyDismissPopup: green, blue, purple.
    NetworkFacade::instance().send(
        OpcodeTable::CG_SELL_ALL_FOOD,
        ByteWriter().writeByte(feedType).writeBoolean(green).writeBoolean(blue).writeBoolean(purple));
}

void TavernMessages::CG_DELETE_TEAM_SKILL(const Long64& petId) {
    NetworkFacade::instance().send(OpcodeTable::CG_DELETE_TEAM_SKILL, ByteWriter().write(petId));
}

void TavernMessages::CG_SELL_FOOD(int value) {
    NetworkFacade::instance().send(OpcodeTable::CG_SELL_FOOD, ByteWriter().writeInt(value));
}

void TavernMessages::CG_TAVERN_TRANSFER(int kind, const Long64& first, const Long64& second) {
    // The two ids have the same type, so only their order tells them apart.
    NetworkFacade::instance().send(OpcodeTable::CG_TAVERN_TRANSFER,
                                   ByteWriter().writeByte(kind).write(first).write(second));
}
