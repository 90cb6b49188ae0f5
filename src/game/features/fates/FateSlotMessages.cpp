/*
 * Sends the player's wishes about fates to the server, one opcode for each method. Nothing is kept
 * and no answer is awaited here; answers arrive as messages of their own. No method asks the
 * player first, so a caller that wants a confirmation must get it before the call.
 */
#include "game/features/fates/FateSlotMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void FateSlotMessages::CG_START_HUNTFATE() {
    NetworkFacade::instance().send(OpcodeTable::CG_START_HUNTFATE);
}

void FateSlotMessages::CG_HUNT_FATE(int hunterIndex) {
    // The index travels as a single byte, so it must fit into one.
    NetworkFacade::instance().send(OpcodeTable::CG_HUNT_FATE, ByteWriter().writeByte(hunterIndex));
}

void FateSlotMessages::CG_AUTO_HUNT() {
    NetworkFacade::instance().send(OpcodeTable::CG_AUTO_HUNT);
}

void FateSlotMessages::CG_CALL_HUNTER() {
    NetworkFacade::instance().send(OpcodeTable::CG_CALL_HUNTER);
}

void FateSlotMessages::CG_GET_FATESLOT(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_FATESLOT, ByteWriter().writeByte(index));
}

void FateSlotMessages::CG_GETALL_FATESLOT() {
    NetworkFacade::instance().send(OpcodeTable::CG_GETALL_FATESLOT);
}

void FateSlotMessages::CG_SELL_FATESLOT(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_SELL_FATESLOT, ByteWriter().writeByte(index));
}

void FateSlotMessages::CG_SELLALL_FATESLOT() {
    NetworkFacade::instance().send(OpcodeTable::CG_SELLALL_FATESLOT);
}

void FateSlotMessages::CG_SWALLOWALL_FATESLOT() {
    NetworkFacade::instance().send(OpcodeTable::CG_SWALLOWALL_FATESLOT);
}

void FateSlotMessages::CG_FATESLOT_DEBRIS_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_FATESLOT_DEBRIS_PANEL);
}

void FateSlotMessages::CG_FATESLOT_DEBRIS_EXCHAGE(int templateId) {
    // A template id goes out as an int, unlike the indexes above, which are bytes.
    NetworkFacade::instance().send(OpcodeTable::CG_FATESLOT_DEBRIS_EXCHAGE, ByteWriter().writeInt(templateId));
}
