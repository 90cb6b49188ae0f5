/*
 * Lays a card over a hero's head and passes state, label and light on to the parts that draw them.
 */
#include "game/features/tavern/TavernHeroGridCell.h"

#include "core/ui/img/LoadImage.h"
#include "core/utils/ColorStateFilters.h"

TavernHeroGridCell::TavernHeroGridCell(const Ref<TavernCollectionHeroRecord>& hero)
    : IconHeadItem("component_grid_bg88", hero ? hero->icon : "", "component_grid_border88"), hero_(hero) {
    badge->add(card_);
}

// A call without a label replaces the old one with an empty text.
void TavernHeroGridCell::setState(int state, const std::string& label) {
    card_->setBtnState(state);
    card_->setBtnLabel(label);
}

void TavernHeroGridCell::setLight(bool lit) {
    ColorStateFilters::setbwBitmap(&head(), !lit);
}
