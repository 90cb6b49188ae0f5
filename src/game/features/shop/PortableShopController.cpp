/*
 * Links the messages of the carry shop, the mystery shop and single goods with their windows. For
 * the mystery shop it also keeps a record, which answers from the server fill first and the panel
 * then reads, so the record must be up to date before a view is told. Opening that shop shows the
 * stored goods while they are fresh enough and otherwise sends a request; the window then opens
 * when the answer comes.
 */
#include "game/features/shop/PortableShopController.h"

#include "core/net/ServerClock.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/shop/MysteryShopPanel.h"
#include "game/features/shop/RoleMallPage.h"
#include "game/features/shop/ShopMessages.h"
#include "game/features/shop/SingleGoodsBuyPanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobileConfig.h"

namespace {

// How long stored goods of the mystery shop may be shown without asking the server again.
constexpr int ASK_AGAIN = 300; // seconds

} // namespace

// ---- The carry shop

void PortableShopController::openCarryShop() {
    ShopMessages::CG_OPEN_CARRYSHOP();
    ItemMessages::CG_BAG_INFO(BagPackIds::BUYBACK);
}

void PortableShopController::showCarryShopGoods(const std::vector<Ref<ShopGoodsRecord>>& goods) {
    if (AwaitedWindow<OpcodeTable::CG_OPEN_CARRYSHOP, OpcodeTable::CG_CLICK_BUILDING>::takeLate(views().role))
        return;
    views().role().showPage(RoleMallPage::ID);
    views().role().page<RoleMallPage>().setGoods(goods);
}

// ---- The mystery shop

MysteryShopRecord& PortableShopController::misteryShop() {
    // There is one record, tied to the present player by role and server. When either has changed,
    // the whole record is replaced: goods, sold cards and times return to their defaults, and the
    // next opening asks the server. Callers should fetch it here each time, because this check is
    // what keeps one player's goods from another.
    const Long64& role = controllers().playerProps().playerBrief.roleId;
    const std::string player = role.toHexString() + MobileConfig::curServerName; // servers may have the same ids
    if (player != misteryShop_.player)
        misteryShop_ = {player};
    return misteryShop_;
}

void PortableShopController::openMisteryShop() {
    if (!FeatureGate::isVisable(FunctionRightIds::MISTERY_SHOP))
        return;
    const MysteryShopRecord& shop = misteryShop();
    const int now = ServerClock::getServerNowSec();
    // A refreshTime of 0 means that no time has been told yet, so it does not count as passed.
    const bool hasNewGoods = shop.refreshTime > 0 && shop.refreshTime <= now;
    // Asked at 1000, the stored goods will do up to 1299; at 1300 the test 1000 + 300 > 1300 fails
    // and a new request goes out. Goods that are due, or none at all, lead to a request at any
    // time.
    if (!shop.goods.empty() && shop.askedAt + ASK_AGAIN > now && !hasNewGoods)
        return views().mysteryShop().show();
    requestMisteryGoods();
}

void PortableShopController::requestMisteryGoods() {
    // Noted when the request is sent, not when the answer comes, so the 300 seconds count from
    // here.
    misteryShop().askedAt = ServerClock::getServerNowSec();
    ShopMessages::CG_OPEN_MISTERYSHOP();
}

void PortableShopController::showMisteryGoods(int refreshTime, const std::vector<Ref<ShopGoodsRecord>>& goods) {
    misteryShop().refreshTime = refreshTime;
    misteryShop().goods = goods;
    misteryShop().isChanging = false;
    // Taken before the panel is looked at, so this happens whether or not the panel is open.
    const bool isWanted = AwaitedWindow<OpcodeTable::CG_OPEN_MISTERYSHOP>::takeWanted();
    // The panel may not have been made yet, which counts as closed. A wanted panel that is closed
    // is shown and draws itself from the record; in the other cases an existing one is told to
    // update, which does nothing while it is closed.
    if (const MysteryShopPanel* shop = views().mysteryShop.ifMade(); isWanted && !(shop && shop->isOpen()))
        views().mysteryShop().show();
    else
        views().mysteryShop.tell(&MysteryShopPanel::updateGoods);
}

void PortableShopController::showMisteryRecords(const std::vector<std::string>& lines) {
    misteryShop().records = lines;
    views().mysteryShop.tell(&MysteryShopPanel::updateRecords);
}

void PortableShopController::setMisteryGoodsState(int bought) {
    // One bit for each card, the lowest for card 0: a value of 5, binary 101, marks cards 0 and 2
    // as sold.
    misteryShop().bought = bought;
    views().mysteryShop.tell(&MysteryShopPanel::updateState);
}

// ---- Single goods

void PortableShopController::showSingleGoods(const Ref<ShopGoodsRecord>& goods) {
    if (!AwaitedWindow<OpcodeTable::CG_SINGLE_INFO>::takeLate())
        views().singleBuy().offer(goods);
}
