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
constexpr int FIRST_CATEGORY = 11; // of a mall that names none

MallController& mall() {
    return controllers().mall();
}

void sayThereIsNone() {
    FloatingNotice::showFailTip(ResourceStore::getLang("marketUI_nothisgoods"));
}

} // namespace

MallPanel::MallPanel() : window_(own<MarketView>()) {
    window_->categoryCallBack = {this, &MallPanel::showCategory};
    window_->searchCallBack = {this, &MallPanel::search};
    window_->newsCallBack = {
        this, [this](int goodsId) { list([goodsId](const MarketGoodsRecord& goods) { return goods.id == goodsId; }); }};
    window_->buyCallBack = {this, &MallPanel::ask};
}

MallPanel::~MallPanel() = default;

void MallPanel::onShow() {
    heard.add(NotificationIds::PROP_CHANGE,
              {this, [this] {
                   if (controllers().playerProps().hasChanged(GamePropertyKeys::INTEGRATION))
                       updatePoints();
               }});
    updatePoints();
    wanted_ = nullptr;
    mall().refreshMall();
    if (!mall().mallItems.empty())
        updateMall();
    MallMessages::CG_OPEN_MALL(mall().mallType);
}

void MallPanel::onClose() {
    window_->showNews({});
}

void MallPanel::clear() {
    window_->setMenus({});
    window_->showGoods({});
    window_->showHotGoods({});
}

void MallPanel::updatePoints() {
    const PropertyMap& props = controllers().playerProps().playerPropMap;
    window_->updatePoints(props[GamePropertyKeys::INTEGRATION].toInt());
}

// ---- What there is

void MallPanel::updateMall() {
    if (!isOpen())
        return;
    window_->setMenus(mall().menus);
    window_->showHotGoods(mall().hotItems);
    window_->showNews(mall().marqueeTexts);
    if (wanted_ && list(wanted_))
        return;
    const bool hasCategories = !mall().menus.empty() && !mall().menus[0].subMenus.empty();
    showCategory(hasCategories ? mall().menus[0].subMenus[0].menuId : FIRST_CATEGORY);
}

bool MallPanel::list(const Wanted& wanted) {
    MallController::Goods found;
    std::ranges::copy_if(mall().mallItems, std::back_inserter(found),
                         [&](const Ref<MarketGoodsRecord>& goods) { return wanted(*goods); });
    if (found.empty()) {
        sayThereIsNone();
        return false;
    }
    wanted_ = wanted;
    window_->showGoods(found);
    return true;
}

void MallPanel::showCategory(int menuId) {
    if (list([menuId](const MarketGoodsRecord& goods) { return menuId == ALL || goods.menuId == menuId; }))
        window_->setCategory(menuId);
}

void MallPanel::search(const std::string& words) {
    if (list([part = StringUtil::trim(words)](const MarketGoodsRecord& goods) { return hasPart(goods.name, part); }))
        window_->setCategory(-1);
}

// ---- Buying

void MallPanel::ask(const Ref<MarketGoodsRecord>& goods) {
    const char* question =
        goods->moneyType == MarketGoodsRecord::INGOTS ? "market_sellitem_buyconfirm" : "market_sellitem_buyconfirm2";
    PriceQuestion::ask(
        *window_, ResourceStore::getHtmlLang(question, {goods->salePrice, Html::plain(goods->name)}),
        [mallType = mall().mallType, goods] { buy(mallType, *goods); }, LocalSettingKeys::MAKET_BUYITEM);
}

// Since the player was asked, the mall may have got another price for it, or none of it.
void MallPanel::buy(int mallType, const MarketGoodsRecord& goods) {
    const bool isThere =
        mallType == mall().mallType &&
        std::ranges::any_of(mall().mallItems, [&](const Ref<MarketGoodsRecord>& sold) { return sold->isSame(goods); });
    if (isThere)
        MallMessages::CG_BUY_MALL_ITEM(mallType, goods.id);
    else
        sayThereIsNone();
}
