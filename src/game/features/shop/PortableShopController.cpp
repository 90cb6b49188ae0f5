#include "game/features/shop/PortableShopController.h"

#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/role/RolePanel.h"
#include "game/features/shop/RoleMallPage.h"
#include "game/features/shop/ShopMessages.h"
#include "game/frame/ViewManager.h"

void PortableShopController::openCarryShop() {
    ShopMessages::CG_OPEN_CARRYSHOP();
    ItemMessages::CG_BAG_INFO(BagPackIds::BUYBACK);
}

void PortableShopController::showCarryShopGoods(const std::vector<Ref<ShopGoodsRecord>>& goods) {
    RolePanel& window = ViewManager::instance().role();
    window.showPage(RoleMallPage::ID);
    window.page<RoleMallPage>().setGoods(goods);
}
