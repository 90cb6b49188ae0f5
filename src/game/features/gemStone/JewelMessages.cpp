/*
 * Sends two requests about gems, each made of its opcode and the bag slot as a short.
 */
#include "game/features/gemStone/JewelMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void JewelMessages::CG_MERGE_JEWEL(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_MERGE_JEWEL, ByteWriter().writeShort(index));
}

void JewelMessages::CG_TRANSFER_JEWEL(int index) {
    NetworkFacade::instance().send(OpcodeTable::CG_TRANSFER_JEWEL, ByteWriter().writeShort(index));
}
