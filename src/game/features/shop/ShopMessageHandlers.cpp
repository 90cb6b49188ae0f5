#include "game/features/shop/ShopMessageHandlers.h"

#include "game/data/ShopGoodsRecord.h"
#include "game/features/shop/PortableShopController.h"
#include "game/frame/ControllerRegistry.h"

ShopMessageHandlers::ShopMessageHandlers()
    : UNBUILT_MESSAGES(GC_MISTERYSHOP_GOODS, GC_MISTERYSHOP_RECORDS, GC_MISTERYSHOP_GOODS_STATE, GC_SINGLE_INFO) {
    on(OpcodeTable::GC_CARRYSHOP_GOODS, &ShopMessageHandlers::GC_CARRYSHOP_GOODS);
}

void ShopMessageHandlers::GC_CARRYSHOP_GOODS(ByteReader& body) {
    ControllerRegistry::instance().carryShop().showCarryShopGoods(body.readList(ShopGoodsRecord::read));
}
