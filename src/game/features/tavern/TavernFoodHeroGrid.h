#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/tavern/TavernHeroRecord.h"

class ScrollList;
class TavernHeroGridCell;

// The heroes who can teach, five in a row, common ones first.
class TavernFoodHeroGrid : public StyledSprite {
public:
    TavernFoodHeroGrid();

    void setHeroes(const std::vector<Ref<TavernHeroRecord>>& heroes, int kind); // shows those of this kind
    int removeHero(const TavernHeroRecord& hero);                   // returns the hero's former place, 0 without one
    void toStart();                                                 // scrolls back to the first ones
    TavernHeroGridCell* cellOf(const TavernHeroRecord& hero) const; // nothing when the hero is not in the grid
    TavernHeroGridCell* cellNear(int index) const; // at this place, or else the first one; nothing in an empty grid
    void turn(TavernHeroGridCell* open);           // closes the cards of all other cells

    Callback<void(TavernHeroGridCell&)> clickCallBack;

private:
    void layout();

    const Ref<ScrollList> list_;
    std::vector<Ref<TavernHeroGridCell>> cells_;
};
