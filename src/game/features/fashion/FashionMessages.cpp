/*
 * Packs each request into a body and sends it under its opcode through the one network facade. The
 * order and the width of the fields are the format that the server reads, so neither can change
 * here alone.
 */
#include "game/features/fashion/FashionMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void FashionMessages::CG_SHOW_FASHION(const Long64& generalId, bool isShown) {
    NetworkFacade::instance().send(OpcodeTable::CG_SHOW_FASHION, ByteWriter().write(generalId).writeBoolean(isShown));
}

void FashionMessages::CG_USE_ADDWEAR(int itemIndex, const Long64& generalId, int bagId, int index) {
    NetworkFacade::instance().send(
        OpcodeTable::CG_USE_ADDWEAR,
        ByteWriter().writeShort(itemIndex).write(generalId).writeByte(bagId).writeShort(index));
}

void FashionMessages::CG_WEAR_DETAILS(int itemIndex, const Long64& generalId, int bagId, int index) {
    // The same fields in the same order as for CG_USE_ADDWEAR; only the opcode tells the question
    // from the deed.
    NetworkFacade::instance().send(
        OpcodeTable::CG_WEAR_DETAILS,
        ByteWriter().writeShort(itemIndex).write(generalId).writeByte(bagId).writeShort(index));
}
