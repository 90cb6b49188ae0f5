#include "game/features/shop/MysteryShopPanel.h"

#include "core/config/NotificationIds.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/role/RolePanel.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/shop/MysteryShopWindow.h"
#include "game/features/shop/PortableShopController.h"
#include "game/features/shop/ShopMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int SOON = 600; // seconds; for new goods that come so soon, the player is asked once more

MysteryShopRecord& shop() {
    return controllers().carryShop().misteryShop();
}

Value::List seenGoods() {
    Value::List seen;
    for (const Ref<ShopGoodsRecord>& goods : shop().goods)
        for (const int part : {goods->goodsId, goods->templateId, goods->count, goods->price})
            seen.emplace_back(part);
    return seen;
}

// Six other goods in place of those that the player sees.
Offer otherGoods() {
    if (shop().isChanging)
        return Offer::none(); // others come by themselves, and cost nothing
    return {.question = ResourceStore::getHtmlLang("Mistery_fresh_alert"),
            .pay = &ShopMessages::CG_REFRESH_MISTERYSHOP,
            .subject = seenGoods(),
            .neverAskKey = LocalSettingKeys::MISTERY_FRESH};
}

// A request names only the card, and other goods may lie there in a moment.
void buy(int card) {
    if (!PriceQuestion::isUnderWay(otherGoods()))
        PriceQuestion::pay({.pay = [card] { ShopMessages::CG_BUY_MISTERYSHOP_GOODS(card); },
                            .subject = {card, shop().refreshTime},
                            .costsMoney = shop().goods[size_t(card)]->costsMoney()});
}

} // namespace

MysteryShopPanel::MysteryShopPanel() : window_(own<MysteryShopWindow>()) {
    window_->buyCallBack = &buy;
    window_->freshCallBack = {this, &MysteryShopPanel::freshHandler};
    window_->endingCallBack = {this, &MysteryShopPanel::clearCards};
    window_->endedCallBack = [] { controllers().carryShop().requestMisteryGoods(); };
    window_->backCallBack = [] { views().role().showPage(PanelIds::ROLE_INFO_BOX); };
}

MysteryShopPanel::~MysteryShopPanel() = default;

void MysteryShopPanel::onShow() {
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &MysteryShopPanel::applyRights});
    applyRights();
    updateGoods();
    updateState();
    updateRecords();
}

void MysteryShopPanel::onClose() {
    window_->stopCountdown();
}

void MysteryShopPanel::applyRights() {
    window_->setCanFresh(FeatureGate::isVisable(FunctionRightIds::MISTERY_SHOP_REFRESH));
}

void MysteryShopPanel::updateGoods() {
    if (!isOpen())
        return;
    window_->setRefreshTime(shop().refreshTime);
    window_->setGoods(shop().goods);
}

void MysteryShopPanel::updateState() {
    if (isOpen())
        window_->setGoodsState(shop());
}

void MysteryShopPanel::updateRecords() {
    if (isOpen())
        window_->setRecords(shop().records);
}

// ---- New goods

// A request to buy names only the card, so nothing is sold that the player has not seen.
void MysteryShopPanel::clearCards() {
    shop().isChanging = true;
    shop().goods.clear();
    shop().bought = 0;
    window_->setGoods({});
    updateState();
}

void MysteryShopPanel::freshHandler() {
    if (shop().isChanging)
        return;
    if (shop().refreshTime - ServerClock::getServerNowSec() >= SOON)
        return askForFresh();
    const auto agreed = [this, seen = seenGoods()] {
        if (seen == seenGoods()) // else the new ones have come while he was thinking
            askForFresh();
    };
    PriceQuestion::ask(*window_, ResourceStore::getHtmlLang("VipFreshTAskContent"), {this, agreed});
}

void MysteryShopPanel::askForFresh() {
    PriceQuestion::ask(*window_, &otherGoods);
}
