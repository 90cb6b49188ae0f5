#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/shop/MarketGoodsRecord.h"
#include "game/features/shop/MarketMenuRecord.h"

#include <vector>

class GridList;
class InputBox;
class MarketCategoryTree;
class MarqueeText;

// The mall: its categories at the left, the chosen goods in the middle, the hot ones at the right.
class MarketView : public WindowPanel {
public:
    using Goods = std::vector<Ref<MarketGoodsRecord>>;

    MarketView();

    void setMenus(const std::vector<MarketMenuRecord>& menus);
    void setCategory(int menuId); // it is the one that is shown; -1 for none
    void showGoods(const Goods& goods);
    void showHotGoods(const Goods& goods);
    void showNews(const std::vector<std::string>& texts);
    void updatePoints(int points);

    Callback<void(int menuId)> categoryCallBack;
    Callback<void(const std::string& words)> searchCallBack;
    Callback<void(int goodsId)> newsCallBack; // the news told of these goods, and were tapped
    Callback<void(const Ref<MarketGoodsRecord>&)> buyCallBack;

private:
    Ref<GridList> addList(const std::string& styleName);
    void search();

    const Ref<MarketCategoryTree> tree_;
    const Ref<InputBox> words_;
    const Ref<GridList> goods_, hotGoods_;
    const Ref<BaseTextField> points_;
    const Ref<MarqueeText> news_;
};
