#pragma once
#include "core/ui/scroll/CarouselBox.h"

class TavernHeroCard;
struct TavernCollectionHeroRecord;

// The cards of the last visit, to be turned with a finger.
class TavernDrawnCardRow : public CarouselBox {
public:
    static constexpr int MAXHEROS = 3; // that a visit draws

    void setDrawnCards(const std::vector<Ref<TavernCollectionHeroRecord>>& heroes); // begins with the first one
    TavernHeroCard* cardAt(int index) const; // by its place in the server's list, where not each has a card

private:
    std::vector<Ref<TavernHeroCard>> cards_;
};
