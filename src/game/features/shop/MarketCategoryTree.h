#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/shop/MarketMenuRecord.h"

class MarketCategoryBranch;
class ScrollList;

// The categories of the mall in their groups, which open and close. All are open at first.
class MarketCategoryTree : public StyledSprite {
public:
    MarketCategoryTree();
    ~MarketCategoryTree() override;

    void setMenus(const std::vector<MarketMenuRecord>& menus); // the same again change nothing
    void setChosen(int menuId);                                // lights it; -1 for none

    Callback<void(int menuId)> selectCallBack;

private:
    void relayout();

    const Ref<ScrollList> list_;
    std::vector<MarketMenuRecord> menus_;
    std::vector<Ref<MarketCategoryBranch>> branches_;
    int chosen_ = -1;
};
