/*
 * Sends the client's three requests about the levy, two of them as a bare opcode.
 */
#include "game/features/tax/TaxMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void TaxMessages::CG_TAX_ACTION() {
    NetworkFacade::instance().send(OpcodeTable::CG_TAX_ACTION);
}

void TaxMessages::CG_TAX_BEGIN(const Long64& generalId, int type) {
    // The general's id goes first, then the type as a byte.
    NetworkFacade::instance().send(OpcodeTable::CG_TAX_BEGIN, ByteWriter().write(generalId).writeByte(type));
}

void TaxMessages::CG_TAX_PURCHASE_CHANCE() {
    NetworkFacade::instance().send(OpcodeTable::CG_TAX_PURCHASE_CHANCE);
}
