#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/shop/MarketGoodsRecord.h"

#include <functional>

class MarketView;

// The mall, where the player buys one piece at a time. The window shows what the player has chosen last: a category,
// what a search has found, or goods of which the news told.
class MallPanel : public WindowView {
public:
    MallPanel();
    ~MallPanel() override;

    void updateMall(); // the server has told what there is

private:
    using Wanted = std::function<bool(const MarketGoodsRecord&)>;

    void onShow() override;
    void onClose() override;
    void updatePoints();

    bool list(const Wanted& wanted); // false when there are none; the player is told then
    void showCategory(int menuId);
    void search(const std::string& words);
    void showPiece(int goodsId);

    const Ref<MarketView> window_;
    Wanted wanted_;                            // which goods the player has chosen to see since the window was opened
    std::vector<Ref<MarketGoodsRecord>> seen_; // all goods at the time of the last news, while the window is open
};
