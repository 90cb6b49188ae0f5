/*
 * Answers every attempt to open the shop with a notice, and shows no goods even when the server
 * sends them.
 */
#include "game/features/fashion/FashionStoneShopPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

void FashionStoneShopPanel::show() {
    FloatingNotice::showFailTip(ResourceStore::getLang("noOpenFun"));
}

void FashionStoneShopPanel::showStoneGoods(const std::vector<Ref<ShopGoodsRecord>>& goods) {
    // The templates that come back are dropped; the call matters for what it requests.
    for (const Ref<ShopGoodsRecord>& offered : goods)
        controllers().item().getItemTemplate(offered->templateId); // asked for if it is not known
    show();
}
