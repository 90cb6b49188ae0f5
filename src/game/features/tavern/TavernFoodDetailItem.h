#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/tavern/TavernHeroRecord.h"

class BaseTextField;
class IconHeadItem;

// What the chosen teacher teaches, and what the lesson costs.
class TavernFoodDetailItem : public StyledSprite {
public:
    TavernFoodDetailItem();

    void show(const TavernHeroRecord* hero, int64_t cost); // nullptr hides it

private:
    const Ref<IconHeadItem> head_;
    const Ref<Sprite> lines_;
    std::vector<Ref<BaseTextField>> fields_;
};
