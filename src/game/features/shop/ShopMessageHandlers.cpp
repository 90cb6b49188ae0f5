/*
 * Decodes the shop messages of the server and hands the results to the portable shop controller.
 * The constructor ties each opcode to the method of the same name, which reads the body in the
 * order of its fields. No state is kept here.
 */
#include "game/features/shop/ShopMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/shop/PortableShopController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

PortableShopController& shops() {
    return controllers().carryShop();
}

} // namespace

ShopMessageHandlers::ShopMessageHandlers() {
    on(OpcodeTable::GC_CARRYSHOP_GOODS, &ShopMessageHandlers::GC_CARRYSHOP_GOODS);
    on(OpcodeTable::GC_MISTERYSHOP_GOODS, &ShopMessageHandlers::GC_MISTERYSHOP_GOODS);
    on(OpcodeTable::GC_MISTERYSHOP_RECORDS, &ShopMessageHandlers::GC_MISTERYSHOP_RECORDS);
    on(OpcodeTable::GC_MISTERYSHOP_GOODS_STATE, &ShopMessageHandlers::GC_MISTERYSHOP_GOODS_STATE);
    on(OpcodeTable::GC_SINGLE_INFO, &ShopMessageHandlers::GC_SINGLE_INFO);
}

void ShopMessageHandlers::GC_CARRYSHOP_GOODS(ByteReader& body) {
    shops().showCarryShopGoods(body.readList(ShopGoodsRecord::read));
}

void ShopMessageHandlers::GC_MISTERYSHOP_GOODS(ByteReader& body) {
    // Read in a statement of its own, because C++ does not fix the order in which arguments are
    // evaluated. With both reads inside the call, the list could be read before the time and both
    // would come out wrong.
    const int refreshTime = body.readInt();
    shops().showMisteryGoods(refreshTime, body.readList(ShopGoodsRecord::read));
}

void ShopMessageHandlers::GC_MISTERYSHOP_RECORDS(ByteReader& body) {
    shops().showMisteryRecords(body.readList(&ByteReader::readUTF));
}

void ShopMessageHandlers::GC_MISTERYSHOP_GOODS_STATE(ByteReader& body) {
    shops().setMisteryGoodsState(body.readByte());
}

void ShopMessageHandlers::GC_SINGLE_INFO(ByteReader& body) {
    shops().showSingleGoods(ShopGoodsRecord::read(body));
}
