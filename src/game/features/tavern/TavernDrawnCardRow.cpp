/*
 * Makes the cards of a visit, turns the carousel to them and opens the first by calling its
 * onClick, as if it were tapped.
 */
#include "game/features/tavern/TavernDrawnCardRow.h"

#include "game/features/tavern/TavernHeroCard.h"

#include <algorithm>

void TavernDrawnCardRow::setDrawnCards(const std::vector<Ref<TavernCollectionHeroRecord>>& heroes) {
    clear();
    removeAll();
    cards_.clear();
    for (size_t i = 0; i < heroes.size(); ++i) {
        const Ref<TavernHeroCard> card = TavernHeroCard::create(heroes[i], int(i));
        if (!card)
            continue;
        cards_.push_back(card);
        addChild(card);
    }
    arrangeItems();
    if (!cards_.empty())
        cards_[0]->onClick();
}

TavernHeroCard* TavernDrawnCardRow::cardAt(int index) const {
    // A hero without a card leaves a gap in the numbers, so the place in cards_ may differ from
    // the index: with no card for hero 0, cards_[0] has index 1.
    const auto found = std::ranges::find(cards_, index, &TavernHeroCard::index);
    return found == cards_.end() ? nullptr : found->get();
}
