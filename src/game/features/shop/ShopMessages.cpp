/*
 * Sends each shop request as an opcode, followed by a body of integers where the request has
 * parameters. The methods return nothing and wait for nothing; what the server says comes in
 * through ShopMessageHandlers.
 */
#include "game/features/shop/ShopMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ShopMessages::CG_OPEN_CARRYSHOP() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_CARRYSHOP);
}

void ShopMessages::CG_BUY_GOODS(int goodsId) {
    NetworkFacade::instance().send(OpcodeTable::CG_BUY_GOODS, ByteWriter().writeInt(goodsId));
}

void ShopMessages::CG_OPEN_MISTERYSHOP() {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_MISTERYSHOP);
}

void ShopMessages::CG_REFRESH_MISTERYSHOP() {
    NetworkFacade::instance().send(OpcodeTable::CG_REFRESH_MISTERYSHOP);
}

void ShopMessages::CG_BUY_MISTERYSHOP_GOODS(int slot) {
    NetworkFacade::instance().send(OpcodeTable::CG_BUY_MISTERYSHOP_GOODS, ByteWriter().writeInt(slot));
}

void ShopMessages::CG_SINGLE_INFO(int goodsId) {
    NetworkFacade::instance().send(OpcodeTable::CG_SINGLE_INFO, ByteWriter().writeInt(goodsId));
}

void ShopMessages::CG_SINGLE_BUY(int goodsId, int count) {
    // The id goes before the count. Both are plain integers, so a swapped order would compile and
    // be sent without complaint.
    NetworkFacade::instance().send(OpcodeTable::CG_SINGLE_BUY, ByteWriter().writeInt(goodsId).writeInt(count));
}
