/*
 * Each function sends one request through the shared NetworkFacade and returns nothing; the first
 * three consist of the opcode alone.
 */
#include "game/features/oil/OilMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void OilMessages::CG_OPEN_OIL_BATTLE_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_OIL_BATTLE_PANEL);
}

void OilMessages::CG_START_OIL_BATTLE() {
    NetworkFacade::instance().send(OpcodeTable::CG_START_OIL_BATTLE);
}

void OilMessages::CG_OPEN_EXCHANGE_OIL_SHOP() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_EXCHANGE_OIL_SHOP);
}

void OilMessages::CG_SELECT_OIL_EQUIP(const Long64& generalId, int position) {
    // The general comes first, then the position, for which one byte is enough. CG_OIL_EQUIP
    // writes the same body, so the opcode alone tells a preview from the oiling.
    NetworkFacade::instance().send(OpcodeTable::CG_SELECT_OIL_EQUIP, ByteWriter().write(generalId).writeByte(position));
}

void OilMessages::CG_OIL_EQUIP(const Long64& generalId, int position) {
    NetworkFacade::instance().send(OpcodeTable::CG_OIL_EQUIP, ByteWriter().write(generalId).writeByte(position));
}
