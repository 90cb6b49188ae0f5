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
    double openHeight() const; // of the title, with the categories when they are open

    Callback<void(int menuId)> selectCallBack;
    Callback<void()> toggled;

private:
    void toggle();

    std::map<int, Ref<MarketCategoryLeaf>> leaves_; // by their ids, from the top
    const Ref<Sprite> leafBox_ = make<Sprite>();
};
