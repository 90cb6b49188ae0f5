/*
 * Sends the player's requests, each as one message under the opcode of the same name. Requests
 * without parameters go out as a bare opcode; the others write theirs in a fixed order. Nothing is
 * stored or changed here.
 */
#include "game/features/dailyquest/DailyQuestMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void DailyQuestMessages::CG_USE_CR_DETAIL() {
    NetworkFacade::instance().send(OpcodeTable::CG_USE_CR_DETAIL);
}

void DailyQuestMessages::CG_USE_CR() {
    NetworkFacade::instance().send(OpcodeTable::CG_USE_CR);
}

void DailyQuestMessages::CG_BATCH_USE_CR() {
    NetworkFacade::instance().send(OpcodeTable::CG_BATCH_USE_CR);
}

void DailyQuestMessages::CG_AUTO_USE(bool isOn) {
    NetworkFacade::instance().send(OpcodeTable::CG_AUTO_USE, ByteWriter().writeBoolean(isOn));
}

void DailyQuestMessages::CG_TOP_BONUS(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_TOP_BONUS, ByteWriter().writeByte(index));
}

// The kind travels as one byte, so a new kind must fit into that.
void DailyQuestMessages::CG_DQ_ACCEPT(int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_DQ_ACCEPT, ByteWriter().writeByte(kind));
}

void DailyQuestMessages::CG_DQ_FINISH2(int mode) {
    NetworkFacade::instance().send(OpcodeTable::CG_DQ_FINISH2, ByteWriter().writeByte(mode));
}

void DailyQuestMessages::CG_DQ_FINISH(int mode) {
    NetworkFacade::instance().send(OpcodeTable::CG_DQ_FINISH, ByteWriter().writeByte(mode));
}

void DailyQuestMessages::CG_DQ_FULL_STAR() {
    NetworkFacade::instance().send(OpcodeTable::CG_DQ_FULL_STAR);
}

void DailyQuestMessages::CG_DQ_REFRESH() {
    NetworkFacade::instance().send(OpcodeTable::CG_DQ_REFRESH);
}

// The byte goes before the int, and the order is part of the format. The template needs the wider
// field, which also holds -1 for any piece.
void DailyQuestMessages::CG_DQ_SELECT_DEBRIS(int direct, int templateId) {
    NetworkFacade::instance().send(OpcodeTable::CG_DQ_SELECT_DEBRIS,
                                   ByteWriter().writeByte(direct).writeInt(templateId));
}
