/*
 * Packs each request into bytes and sends it under its opcode, without waiting for an answer or
 * changing anything here. The order and width of the fields are the format of the message, so both
 * must stay as they are.
 */
#include "game/features/draug/DraugMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void DraugMessages::CG_DRAUG_ACTIVE_PROP(int bagId, int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_DRAUG_ACTIVE_PROP, ByteWriter().writeByte(bagId).writeShort(index));
}

// `isLocked` is the state that the player wants, not the one that the line has now.
void DraugMessages::CG_DRAUG_LOCK_PROP(int bagId, int index, int line, bool isLocked, int siftType) {
    NetworkFacade::instance().send(
        OpcodeTable::CG_DRAUG_LOCK_PROP,
        ByteWriter().writeByte(bagId).writeShort(index).writeByte(line).writeBoolean(isLocked).writeByte(siftType));
}

void DraugMessages::CG_DRAUG_SIFT_PROP(int bagId, int index, int siftType) {
    NetworkFacade::instance().send(OpcodeTable::CG_DRAUG_SIFT_PROP,
                                   ByteWriter().writeByte(bagId).writeShort(index).writeByte(siftType));
}

// The outcome's number travels as a short, unlike the line in CG_DRAUG_LOCK_PROP, which is a byte.
void DraugMessages::CG_DRAUG_SAVE_PROP(int bagId, int index, int resultIndex) {
    NetworkFacade::instance().send(OpcodeTable::CG_DRAUG_SAVE_PROP,
                                   ByteWriter().writeByte(bagId).writeShort(index).writeShort(resultIndex));
}

void DraugMessages::CG_CLOSE_BATCH_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_CLOSE_BATCH_PANEL);
}
