/*
 * Unpacks the message with the goods of the mall and hands the parts to the MallController in one
 * call.
 */
#include "game/features/shop/MarketMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/shop/MallController.h"
#include "game/frame/ControllerRegistry.h"

MarketMessageHandlers::MarketMessageHandlers() {
    on(OpcodeTable::GC_MALL_GOODS, &MarketMessageHandlers::GC_MALL_GOODS);
}

void MarketMessageHandlers::GC_MALL_GOODS(ByteReader& body) {
    // Each read starts where the last one ended, so these stay separate statements: C++ does not
    // fix the order in which the arguments of a call are evaluated.
    const int mallType = body.readShort();
    const std::vector<MarketMenuRecord> menus = body.readList(MarketMenuRecord::read);
    const std::vector<std::string> texts = body.readList(&ByteReader::readUTF);
    const std::vector<Ref<MarketGoodsRecord>> goods = body.readList(MarketGoodsRecord::read);
    controllers().mall().updateMall(mallType, menus, texts, goods);
}
