#pragma once
#include "core/ui/scroll/CarouselBox.h"

class TavernHeroCard;
struct TavernCollectionHeroRecord;

// The cards of the last visit, to be turned with a finger.
class TavernDrawnCardRow : public CarouselBox {
public:
    static constexpr int MAXHEROS = 3; // the most cards that a visit draws

    void setDrawnCards(const std::vector<Ref<TavernCollectionHeroRecord>>& heroes); // begins with the first one
    // By the hero's place in the server's list. Nothing when there is no card for him.
    TavernHeroCard* cardAt(int index) const;

private:
    std::vector<Ref<TavernHeroCard>> cards_;
};
