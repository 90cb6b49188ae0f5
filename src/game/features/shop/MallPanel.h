#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/shop/MarketGoodsRecord.h"

#include <functional>

class MarketView;

// The mall, where the player buys one piece at a time. It shows what he chose last: a category, or what he looked for.
class MallPanel : public WindowView {
public:
    MallPanel();
    ~MallPanel() override;

    void updateMall(); // the server has told what there is
    void clear() override;

private:
    using Wanted = std::function<bool(const MarketGoodsRecord&)>;

    void onShow() override;
    void onClose() override;
    void updatePoints();

    bool list(const Wanted& wanted); // false when there is nothing of it, which the player is told
    void showCategory(int menuId);
    void search(const std::string& words);

    void ask(const Ref<MarketGoodsRecord>& goods);
    static void buy(int mallType, const MarketGoodsRecord& goods);

    const Ref<MarketView> window_;
    Wanted wanted_; // by what the player has chosen since the window is open
};
