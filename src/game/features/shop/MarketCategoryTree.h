#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/shop/MarketMenuRecord.h"

class MarketCategoryBranch;
class ScrollList;

// The categories of the mall, in groups that open and close. At first all groups are open.
class MarketCategoryTree : public StyledSprite {
public:
    MarketCategoryTree();
    ~MarketCategoryTree() override;

    void setMenus(const std::vector<MarketMenuRecord>& menus); // keeps the open groups when the menus are the same
    void setChosen(int menuId);                                // the category that is lit; -1 for none

    Callback<void(int menuId)> selectCallBack;

private:
    void relayout();

    const Ref<ScrollList> list_;
    std::vector<MarketMenuRecord> menus_;
    std::vector<Ref<MarketCategoryBranch>> branches_;
    int chosen_ = -1;
};
