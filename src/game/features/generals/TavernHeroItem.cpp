/*
 * Shows one general of the tavern as a head with his name, and uses the badge of the head as the
 * hire button. Whether he can be paid is worked out when the button appears.
 */
#include "game/features/generals/TavernHeroItem.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/generals/PetTipText.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

using Keys = GamePropertyKeys;

namespace {

constexpr double CELL = 88;
// Has to stay below COLUMN_WIDTH of TavernHireWindow, which is 119, or long names of neighbours
// would touch.
constexpr double NAME_WIDTH = 116; // the next head begins 3 units further on

} // namespace

TavernHeroItem::TavernHeroItem(const Ref<HireablePetRecord>& pet)
    : IconHeadItem("component_grid_bg88", pet->petTemplate.head, "component_grid_border88", true, true), pet_(pet) {
    hideButton();
    recommendMark->setVisible(pet->recommend == 1);
    const auto name = BaseTextField::styled("tavernUI_petItem");
    showPetName(*name, pet->petTemplate.name, petQuality(*pet), FontSizes::FONT_SIZE_SMALLL, CELL, NAME_WIDTH);
    add(name);
}

void TavernHeroItem::showButton() {
    const PropertyMap& player = controllers().playerProps().playerPropMap;
    const bool returns = pet_->returnFlag == 1; // which costs nothing
    // Both prices must be met: at 100 prestige and 500 coins, a player with 100 and 499 gets the
    // grey button.
    isAffordable_ = returns || (pet_->needPrestige <= player[Keys::PRESTIGE].toInt() &&
                                pet_->needCoin <= player[Keys::COIN].toInt());
    badgeSkin().setBg(isAffordable_ ? "component_btn_card" : "component_btn_card2");
    setBadgeText(ResourceStore::getLang(returns ? "tavern_guidui" : "tavern_zhaomu"));
    badge->setVisible(true);
}
