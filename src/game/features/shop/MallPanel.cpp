/*
 * Shows the goods that MallController has filtered and sells them through a price question. A
 * category, a search or a piece of news becomes a predicate, which list() runs over the goods and
 * keeps in `wanted_`, so that the same choice can be applied again when the server sends a new
 * list. Opening the window shows what is already known and asks the server for the mall;
 * updateMall then refreshes the view.
 */
#include "game/features/shop/MallPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/shop/MallController.h"
#include "game/features/shop/MallMessages.h"
#include "game/features/shop/MarketView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

constexpr int ALL = 0;             // the category that has everything
constexpr int FIRST_CATEGORY = 11; // shown first when the mall names no categories

MallController& mall() {
    return controllers().mall();
}

std::string thereIsNone() {
    return ResourceStore::getLang("marketUI_nothisgoods");
}

int myPoints() {
    return controllers().playerProps().playerPropMap[GamePropertyKeys::INTEGRATION].toInt();
}

// One piece of the goods that the mall sells under this number, at the price of the moment.
Offer piece(int mallType, int goodsId) {
    mall().refreshMall(); // some are sold only for a time
    const MallController::Goods& sold = mall().mallItems;
    const auto found = std::ranges::find(sold, goodsId, &MarketGoodsRecord::id);
    // `mallType` is the mall in which the player tapped. When the server has opened another one
    // since, the same id may mean other goods, so there is no offer.
    if (mallType != mall().mallType || found == sold.end())
        return Offer::none(thereIsNone());
    const MarketGoodsRecord& goods = **found;
    const bool isForGold = goods.moneyType == MarketGoodsRecord::GOLD;
    return {
        .question = ResourceStore::getHtmlLang(isForGold ? "market_sellitem_buyconfirm" : "market_sellitem_buyconfirm2",
                                               {goods.salePrice, Html::plain(goods.name)}),
        .pay = [mallType, goodsId] { MallMessages::CG_BUY_MALL_ITEM(mallType, goodsId); },
        .subject = {goodsId, goods.itemInstance->templateId, goods.itemInstance->amount, isForGold ? 0 : myPoints()},
        .costsMoney = isForGold,
        .neverAskKey = LocalSettingKeys::MAKET_BUYITEM};
}

} // namespace

MallPanel::MallPanel() : window_(own<MarketView>()) {
    window_->categoryCallBack = {this, &MallPanel::showCategory};
    window_->searchCallBack = {this, &MallPanel::search};
    window_->newsCallBack = {this, &MallPanel::showPiece};
    window_->buyCallBack = {
        this, [this](const Ref<MarketGoodsRecord>& goods) {
            // The mall's number and the id are copied, not the record, so each call of piece()
            // finds the goods and the price of that moment.
            PriceQuestion::ask(*window_, [mallType = mall().mallType, id = goods->id] { return piece(mallType, id); });
        }};
}

MallPanel::~MallPanel() = default;

void MallPanel::onShow() {
    heard.add(NotificationIds::PROP_CHANGE,
              {this, [this] {
                   if (controllers().playerProps().hasChanged(GamePropertyKeys::INTEGRATION))
                       updatePoints();
               }});
    updatePoints();
    // A new visit starts without a choice, and the empty `seen_` keeps updateMall from covering
    // the goods at the first list.
    wanted_ = nullptr;
    seen_.clear();
    window_->setMenus({}); // all groups are open at each visit
    mall().refreshMall();
    // Goods known from before are shown at once, without waiting for the answer to the request
    // below.
    if (!mall().mallItems.empty())
        updateMall();
    MallMessages::CG_OPEN_MALL(mall().mallType);
}

void MallPanel::onClose() {
    window_->showNews({});
}

void MallPanel::updatePoints() {
    window_->updatePoints(myPoints());
}

// ---- What there is

void MallPanel::updateMall() {
    // A new list can come while the window is closed; onShow catches up later.
    if (!isOpen())
        return;
    const MallController::Goods former = std::exchange(seen_, mall().mallItems);
    const auto isSame = [](const auto& goods, const auto& other) { return goods->isSame(*other); };
    if (!former.empty() && !std::ranges::equal(former, seen_, isSame))
        window_->coverGoods(); // others may come under a finger that is about to buy
    window_->setMenus(mall().menus);
    window_->showHotGoods(mall().hotItems);
    window_->showNews(mall().marqueeTexts);
    // The player's choice stays when it still finds something. Otherwise the first category of the
    // first group is tried.
    if (wanted_ && list(wanted_))
        return;
    const bool hasCategories = !mall().menus.empty() && !mall().menus[0].subMenus.empty();
    showCategory(hasCategories ? mall().menus[0].subMenus[0].menuId : FIRST_CATEGORY);
}

bool MallPanel::list(const Wanted& wanted) {
    MallController::Goods found;
    std::ranges::copy_if(mall().mallItems, std::back_inserter(found),
                         [&](const Ref<MarketGoodsRecord>& goods) { return wanted(*goods); });
    // Nothing is changed in this case: the window keeps its goods, and `wanted_` keeps the last
    // choice that found some.
    if (found.empty()) {
        FloatingNotice::showFailTip(thereIsNone());
        return false;
    }
    wanted_ = wanted;
    window_->showGoods(found);
    return true;
}

void MallPanel::showCategory(int menuId) {
    // The category is lit only after goods were found, so the tree and the list agree.
    if (list([menuId](const MarketGoodsRecord& goods) { return menuId == ALL || goods.menuId == menuId; }))
        window_->setCategory(menuId);
}

void MallPanel::search(const std::string& words) {
    // -1 lights no category, since the finds may come from several.
    if (list([part = StringUtil::trim(words)](const MarketGoodsRecord& goods) { return hasPart(goods.name, part); }))
        window_->setCategory(-1, words);
}

void MallPanel::showPiece(int goodsId) {
    if (list([goodsId](const MarketGoodsRecord& goods) { return goods.id == goodsId; }))
        window_->setCategory(-1);
}
