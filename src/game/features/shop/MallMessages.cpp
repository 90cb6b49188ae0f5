/*
 * Writes the requests of the mall to the network: the mall's number goes first as a short, then,
 * for a purchase, the id as an int.
 */
#include "game/features/shop/MallMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void MallMessages::CG_OPEN_MALL(int mallType) {
    NetworkFacade::instance().send(OpcodeTable::CG_OPEN_MALL, ByteWriter().writeShort(mallType));
}

void MallMessages::CG_BUY_MALL_ITEM(int mallType, int goodsId) {
    NetworkFacade::instance().send(OpcodeTable::CG_BUY_MALL_ITEM, ByteWriter().writeShort(mallType).writeInt(goodsId));
}
