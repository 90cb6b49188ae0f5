/*
 * Keeps its parts for life: the const references cannot be pointed elsewhere, so a new hero given
 * to setData has to be shown in the same fields, cell and list.
 */
#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/tavern/TavernCollectionHeroRecord.h"

class BaseTextField;
class IconHeadItem;
class ScrollList;

// All that is known of one hero of a collection.
class TavernCollectionHeroDetail : public StyledSprite {
public:
    TavernCollectionHeroDetail();

    void setData(const Ref<TavernCollectionHeroRecord>& hero);

private:
    const Ref<BaseTextField> onlyText_;
    const Ref<BaseTextField> name_;
    const Ref<IconHeadItem> gridCell_;
    const Ref<ScrollList> list_;
    std::vector<Ref<BaseTextField>> lines_;
};
