#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/shop/MarketGoodsRecord.h"
#include "game/features/shop/MarketMenuRecord.h"

#include <vector>

class GridList;
class MarketCategoryTree;
class MarketSearchBar;
class MarqueeText;

// The mall: its categories at the left, the chosen goods in the middle, the hot ones at the right.
class MarketView : public WindowPanel {
public:
    using Goods = std::vector<Ref<MarketGoodsRecord>>;

    MarketView();

    void setMenus(const std::vector<MarketMenuRecord>& menus);
    // How the player has come to the goods in the middle: by a category, or -1, and by a search for these words.
    void setCategory(int menuId, const std::string& words = "");
    void showGoods(const Goods& goods);
    void showHotGoods(const Goods& goods);
    void coverGoods(); // for a moment, no goods take a tap
    void showNews(const std::vector<std::string>& texts);
    void updatePoints(int points);

    Callback<void(int menuId)> categoryCallBack;
    Callback<void(const std::string& words)> searchCallBack;
    Callback<void(int goodsId)> newsCallBack; // the player has tapped the news of these goods
    Callback<void(const Ref<MarketGoodsRecord>&)> buyCallBack;

private:
    Ref<GridList> addList(const std::string& styleName);

    const Ref<MarketCategoryTree> tree_;
    const Ref<MarketSearchBar> searchBar_;
    const Ref<GridList> goods_, hotGoods_;
    const Ref<BaseTextField> points_;
    const Ref<MarqueeText> news_;
};
