#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/tavern/TavernHeroRecord.h"

class ScrollList;
class TavernHeroGridCell;

// The heroes who can teach, five in a row, common ones first.
class TavernFoodHeroGrid : public StyledSprite {
public:
    TavernFoodHeroGrid();

    void setHeroes(const std::vector<Ref<TavernHeroRecord>>& heroes, int kind);
    int removeHero(const TavernHeroRecord& hero);  // gives back his former place, 0 when he was not here
    TavernHeroGridCell* cellNear(int index) const; // there, or else the first one; nothing when there is nobody
    void turn(TavernHeroGridCell* open);           // no other cell keeps its card

    Callback<void(TavernHeroGridCell&)> clickCallBack;

private:
    void layout();

    const Ref<ScrollList> list_;
    std::vector<Ref<TavernHeroGridCell>> cells_;
};
