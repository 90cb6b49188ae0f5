/*
 * Holds the full list from the server and derives from it the goods on sale now. updateMall
 * replaces the data, filters it and only then tells the panel, which reads the filtered lists.
 */
#include "game/features/shop/MallController.h"

#include "core/net/ServerClock.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/shop/MallPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

void MallController::updateMall(int type, const std::vector<MarketMenuRecord>& allMenus,
                                const std::vector<std::string>& texts, const Goods& goods) {
    mallType = type;
    menus = allMenus;
    marqueeTexts = texts;
    allGoods_ = goods;
    // Goods with equal ids keep the order in which they came.
    std::ranges::stable_sort(allGoods_, {}, &MarketGoodsRecord::id);
    refreshMall();
    views().market.tell(&MallPanel::updateMall);
}

void MallController::refreshMall() {
    const int level = controllers().playerProps().level();
    const int now = ServerClock::getServerNowSec();
    mallItems.clear();
    hotItems.clear();
    for (const Ref<MarketGoodsRecord>& goods : allGoods_) {
        if (!goods->isSold(level, now))
            continue;
        mallItems.push_back(goods);
        if (goods->hotFlag == 1)
            hotItems.push_back(goods);
    }
}

void MallController::clear() {
    menus.clear();
    marqueeTexts.clear();
    allGoods_.clear();
    // With no goods left, the filter empties both derived lists too.
    refreshMall();
}
