/*
 * Builds the window of the mall and connects its parts with the view's own callbacks. What the
 * player does in the search bar, the category tree, the news or a row of goods goes out through a
 * small lambda to the matching callback. In the other direction, the set and show methods push
 * data into the parts; the view itself stores none of it. Both lists of goods are filled in the
 * same way, by replacing whatever they held.
 */
#include "game/features/shop/MarketView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/MarqueeText.h"
#include "game/config/PanelIds.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/shop/MarketCategoryTree.h"
#include "game/features/shop/MarketGoodsItem.h"
#include "game/features/shop/MarketSearchBar.h"

namespace {

constexpr Point NAVIGATION{12, 100};
constexpr double CONTENT_GAP = 5; // between the navigation and the columns
constexpr Point CONTENT{935, 432};
constexpr double COLUMNS[] = {250, 607}; // the left edges of the second and the third column
constexpr double LINE_MARGIN = 5;

void fill(GridList& list, const MarketView::Goods& goods) {
    // The old items go first, so the list ends up with the new goods alone; no goods leave it
    // empty.
    list.recycleItems();
    for (const Ref<MarketGoodsRecord>& offered : goods)
        list.addItem(offered, false);
    // Done once behind the loop, when all goods are in the list, and not again for each of them.
    list.reorderItems();
    list.resetScroll();
}

} // namespace

MarketView::MarketView()
    : tree_(make<MarketCategoryTree>()), searchBar_(make<MarketSearchBar>()), goods_(addList("marketUI_middleSprite")),
      hotGoods_(addList("marketUI_rightSprite")), points_(BaseTextField::styled("MarketUI_jinfenTxt")),
      news_(make<MarqueeText>("marketUI_logMarquee")) {
    panelId = PanelIds::MARKET_UI;
    tips->fitText(ResourceStore::getLang("panel_shangcheng"));
    add(make<SkinBitmap>("market_bg", "marketUI_bg"));
    const auto navigation = make<SkinBitmap>("market_navigation");
    navigation->setPosition(NAVIGATION);
    add(navigation);
    // The columns hang below the navigation, whatever the height of its picture: with a height of
    // 60 they would start at 100 + 60 + 5 = 165.
    const double top = NAVIGATION.y + navigation->height() + CONTENT_GAP;
    addScaledBg("component_tip_tipbg", {NAVIGATION.x, top, CONTENT.x, CONTENT.y});
    for (const double x : COLUMNS) {
        const auto line = make<SkinBitmap>("market_vline");
        // The line stays clear of the background's edge by the margin at both ends: 432 - 2 * 5 =
        // 422 high, starting 5 below the top.
        line->setHeight(CONTENT.y - 2 * LINE_MARGIN);
        line->setPosition(x, top + LINE_MARGIN);
        add(line);
    }
    add(make<StyledLabel>("marketUI_class", "marketUI_classLabel"));
    add(make<StyledLabel>("marketUI_hotgoods", "marketUI_hotgoodsLabel"));

    // The lambda looks up the view's callback when a search happens, so the owner can set or
    // change it after the view is built.
    searchBar_->searchCallBack = {this, [this](const std::string& words) { searchCallBack(words); }};
    add(searchBar_);

    tree_->selectCallBack = {this, [this](int menuId) { categoryCallBack(menuId); }};
    add(tree_);
    add(hotGoods_);
    add(goods_);
    add(make<SkinBitmap>("market_jinfen", "MarketUI_jinfenIcon"));
    add(points_);
    news_->joinMessages = true;
    news_->clickCallBack = {this, [this](int goodsId) { newsCallBack(goodsId); }};
    add(news_);
}

Ref<GridList> MarketView::addList(const std::string& styleName) {
    // The list gets a recipe for rows instead of finished ones. Rows of either list report a
    // purchase through the same buyCallBack.
    const auto newRow = [this]() -> Ref<GridListItem> {
        const auto row = make<MarketGoodsItem>();
        row->buyCallBack = {this, [this](const Ref<MarketGoodsRecord>& goods) { buyCallBack(goods); }};
        return row;
    };
    return make<GridList>(newRow, styleName);
}

void MarketView::setMenus(const std::vector<MarketMenuRecord>& menus) {
    tree_->setMenus(menus);
}

void MarketView::setCategory(int menuId, const std::string& words) {
    tree_->setChosen(menuId);
    searchBar_->setWords(words);
}

void MarketView::showGoods(const Goods& goods) {
    fill(*goods_, goods);
}

void MarketView::showHotGoods(const Goods& goods) {
    fill(*hotGoods_, goods);
}

void MarketView::coverGoods() {
    for (const Ref<GridList>& list : {goods_, hotGoods_})
        TapVeil::cover(*list);
}

void MarketView::showNews(const std::vector<std::string>& texts) {
    // Without news the marquee is stopped, so showMessages gets at least one line.
    if (texts.empty())
        return news_->stop();
    std::vector<std::string> lines;
    for (const std::string& text : texts)
        lines.push_back(ChatConfig::formatLinkForClient(text));
    news_->showMessages(lines);
}

void MarketView::updatePoints(int points) {
    points_->fitText(std::to_string(points) + ResourceStore::getLang("market_jinfen"));
}
