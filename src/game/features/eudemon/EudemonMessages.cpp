/*
 * Sends the player's requests about eudemons, each as one opcode with a small body or none.
 * Nothing here waits or returns a result; the server's messages come in through
 * EudemonMessageHandlers under opcodes of their own. ByteWriter puts the fields in the order of
 * the chained calls, so that order and the width of each field belong to the protocol. The
 * arguments are not checked here, which leaves that to callers such as the offers of EudemonPanel.
 */
#include "game/features/eudemon/EudemonMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void EudemonMessages::CG_EUDEMON_INFO() {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_INFO);
}

void EudemonMessages::CG_EUDEMON_SUPER_STAR() {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_SUPER_STAR);
}

// The body has only the id and does not say whether the eudemon should go along or rest.
void EudemonMessages::CG_EUDEMON_BATTLE(const Long64& eudemonId) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_BATTLE, ByteWriter().write(eudemonId));
}

void EudemonMessages::CG_EUDEMON_SELL(const Long64& eudemonId) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_SELL, ByteWriter().write(eudemonId));
}

void EudemonMessages::CG_OPEN_EUDEMON_BAG() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_EUDEMON_BAG);
}

// The flag goes first, as a boolean, and the id stands between it and the kind.
void EudemonMessages::CG_EUDEMON_POWER_UPDATE(bool isOpen, const Long64& eudemonId, int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_POWER_UPDATE,
                                   ByteWriter().writeBoolean(isOpen).write(eudemonId).writeInt(kind));
}

void EudemonMessages::CG_ACUPOINT_POWER_REFRESH(const Long64& eudemonId) {
    NetworkFacade::instance().send(OpcodeTable::CG_ACUPOINT_POWER_REFRESH, ByteWriter().write(eudemonId));
}

// The flag goes as an int here, not as a boolean: freeing position 3 writes the id, then 3, then
// 1.
void EudemonMessages::CG_EUDEMON_REFESH_LOCK(const Long64& eudemonId, int position, bool isFreed) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_REFESH_LOCK,
                                   ByteWriter().write(eudemonId).writeInt(position).writeInt(isFreed));
}

void EudemonMessages::CG_EUDEMON_HUNT_OPEN() {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_HUNT_OPEN);
}

void EudemonMessages::CG_EUDEMON_HUNT(int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_HUNT, ByteWriter().writeInt(kind));
}

// The cell counts from 0, as on the map.
void EudemonMessages::CG_EUDEMON_HUNT_LOCK(int cell) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_HUNT_LOCK, ByteWriter().writeInt(cell));
}

void EudemonMessages::CG_EUDEMON_QUICK_HUNT_OPEN() {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_QUICK_HUNT_OPEN);
}

// One quick hunt can send this several times, because EudemonQuickHunt splits the number chosen
// into portions.
void EudemonMessages::CG_EUDEMON_QUICK_HUNT(int times) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_QUICK_HUNT, ByteWriter().writeInt(times));
}

void EudemonMessages::CG_EUDEMON_EXCHANGE() {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_EXCHANGE);
}

void EudemonMessages::CG_SPRITS_EXCHANGE_ONE(int cell) {
    NetworkFacade::instance().send(OpcodeTable::CG_SPRITS_EXCHANGE_ONE, ByteWriter().writeInt(cell));
}

void EudemonMessages::CG_SPRITS_EXCHANGE_ALL() {
    NetworkFacade::instance().send(OpcodeTable::CG_SPRITS_EXCHANGE_ALL);
}

void EudemonMessages::CG_EUDEMON_TALENT_OPEN(const Long64& eudemonId) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_TALENT_OPEN, ByteWriter().write(eudemonId));
}

// The mode comes before the id here, although the parameters of most requests with an id start
// with it.
void EudemonMessages::CG_EUDEMON_TALENT_UPDATE(int mode, const Long64& eudemonId) {
    NetworkFacade::instance().send(OpcodeTable::CG_EUDEMON_TALENT_UPDATE, ByteWriter().writeInt(mode).write(eudemonId));
}

void EudemonMessages::CG_MERGE_TALENT(int slot) {
    NetworkFacade::instance().send(OpcodeTable::CG_MERGE_TALENT, ByteWriter().writeShort(slot));
}

// Slot and count both go as shorts, so each has to fit into 16 bits.
void EudemonMessages::CG_CONFIRM_MERGE_TALENT(int slot, int count) {
    NetworkFacade::instance().send(OpcodeTable::CG_CONFIRM_MERGE_TALENT,
                                   ByteWriter().writeShort(slot).writeShort(count));
}
