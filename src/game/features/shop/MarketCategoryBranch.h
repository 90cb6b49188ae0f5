#pragma once
#include "game/features/shop/MarketMenuRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <map>

class MarketCategoryLeaf;

// A group of categories under its title. A tap on the title opens or closes it.
class MarketCategoryBranch : public Sprite {
public:
    explicit MarketCategoryBranch(const MarketMenuRecord& group);

    void setChosen(int menuId);
    double openHeight() const; // of what can be seen

    Callback<void(int menuId)> selectCallBack;
    Callback<void()> toggled;

private:
    void toggle();

    std::map<int, Ref<MarketCategoryLeaf>> leaves_; // as they stand
    const Ref<Sprite> leafBox_ = make<Sprite>();
};
