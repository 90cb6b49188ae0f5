#include "game/features/tavern/TavernHeroGridCell.h"

#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"

TavernHeroGridCell::TavernHeroGridCell(const Ref<TavernCollectionHeroRecord>& hero)
    : IconHeadItem("component_grid_bg88", hero ? hero->icon : "", "component_grid_border88", true), hero_(hero) {
    badge->setVisible(false);
}

void TavernHeroGridCell::setState(State state, const std::string& label) {
    state_ = state;
    badge->setVisible(state != CLOSE);
    if (state == CLOSE)
        return;
    badgeSkin().setBg(state == OPEN ? "component_btn_card" : "component_btn_card2");
    setBadgeText(label);
}

void TavernHeroGridCell::setLight(bool lit) {
    ColorStateFilters::setbwBitmap(&head(), !lit);
}
