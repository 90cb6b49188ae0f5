/*
 * Shows a general with the four weapon slots around him and a glow that follows the best weapon he
 * wears. show takes the general's id, which showSlots and showGlow use to look up his level and
 * weapons, so it has to come before them. Weapons come from the item bag, while their colours come
 * from templates that may still have to be fetched, so the glow can appear or change later than
 * the slots. hide stops the avatar and gives up the glow.
 */
#include "game/features/divineweapons/ShenbingHeroArea.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/divineweapons/ShenbingPetGrid.h"
#include "game/features/divineweapons/ShenbingSlotFrame.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemGrid.h"

#include <algorithm>
#include <map>

namespace {

// Where each kind of weapon is worn, and from which level on.
constexpr struct {
    Point place;
    // The position in this table is also the slot index in the pack: slot 0 opens at level 70,
    // slot 3 at 130.
    int level;
} SLOTS[] = {{{123, 290}, 70}, {{305, 290}, 90}, {{112, 390}, 110}, {{332, 390}, 130}};

// Keyed by the weapon's colour. A colour that is not listed, such as 0, 5 or 6, has no glow.
const std::map<int, const char*> GLOWS = {{1, ResourcePaths::SHENBING_COLOR1},
                                          {2, ResourcePaths::SHENBING_COLOR2},
                                          {3, ResourcePaths::SHENBING_COLOR3},
                                          {4, ResourcePaths::SHENBING_COLOR4},
                                          {7, ResourcePaths::SHENBING_COLOR7}};

constexpr double SCALE = 1.5; // of the general, who is what one looks at here

// Both a tap on the general and the change button lead here, and a second tap toggles the strip
// back.
void chooseGeneral() {
    views().petHeadStrip().toggle();
}

} // namespace

ShenbingHeroArea::ShenbingHeroArea() : hero_(make<HeroAvatar>()) {
    hero_->setPosition(ResourceStore::getStyle("weaponFallDownUI_heroArea_hero").place());
    hero_->setScale(SCALE);
    hero_->clickCallBack = {this, &chooseGeneral};
    add(hero_);
    addSlots();
    const auto change = make<Button>("", "component_bg_changebg", "component_bg_changebg");
    change->setHtmlText(ResourceStore::getHtmlLang("changeroleBtn"));
    change->setStyleName("WeaponFallDownHero_change_select");
    change->clickCallBack = {this, &chooseGeneral};
    add(change);
}

void ShenbingHeroArea::addSlots() {
    for (const auto& [place, level] : SLOTS) {
        const auto frame = make<ShenbingSlotFrame>();
        frame->setPosition(place);
        // The frame is added before the cell at the same place, so the cell lies on top of it.
        add(frame);
        const auto cell = make<ShenbingPetGrid>();
        cell->packId = BagPackIds::WEAPON_FALLDOWN_PET;
        // Taken before the cell is stored, so the index matches both `slots_` and SLOTS; showSlots
        // relies on this for the level limit.
        cell->slotIndex = int(slots_.size());
        cell->setState(ItemTypes::OPEN);
        cell->setPosition(place);
        ItemGrid::announce(*cell);
        add(cell);
        slots_.push_back({cell, frame});
    }
}

void ShenbingHeroArea::show(const Long64& petId) {
    petId_ = petId;
    // Without a picture for this general nothing is loaded, and the avatar keeps the one it has.
    if (const std::string body = controllers().pet().getBodyImage(petId); !body.empty())
        hero_->load(body);
    hero_->play();
    showSlots();
    showGlow();
}

void ShenbingHeroArea::hide() {
    hero_->stop();
    // The member is emptied along with the destruction, so the next showGlow fetches a new effect
    // instead of using the old one.
    if (const Ref<Effect> glow = std::exchange(glow_, nullptr))
        glow->destroy();
}

void ShenbingHeroArea::showSlots() {
    const int petLevel = controllers().playerProps().getPetLevel(petId_);
    for (const auto& [cell, frame] : slots_) {
        const int slot = cell->slotIndex, limit = SLOTS[slot].level;
        const Ref<ItemInstanceRecord> worn = controllers().item().getItem(cell->packId, slot, petId_);
        const std::string place = ResourceStore::getLang("weaponFallDown_levelTip_job" + std::to_string(slot + 1));
        // A weapon that is already worn keeps its slot open whatever the level. At level 85 slot 0
        // is open, while slot 1, which needs 90, is locked only if it is empty.
        const bool isLocked = !worn && petLevel < limit;
        cell->setData(worn.get());
        cell->tip = isLocked ? ResourceStore::getLang("weaponPetGrid_levelTip", {place, limit}) : place;
        frame->setLocked(isLocked);
    }
}

// It is called again with each template that had to be asked for.
void ShenbingHeroArea::showGlow() {
    // A template may arrive when the area is no longer on the stage, and then no glow is to be
    // made.
    if (!stage())
        return;
    ItemBagController& items = controllers().item();
    int best = 0;
    for (const Ref<ItemInstanceRecord>& worn : items.getBagItems(BagPackIds::WEAPON_FALLDOWN_PET, petId_)) {
        const auto kind = items.itemTmplMap.find(worn->templateId);
        // A weapon of unknown template does not count in this round. Until its template comes, the
        // glow is that of the known ones.
        if (kind == items.itemTmplMap.end())
            items.getItemTemplate(worn->templateId, {this, &ShenbingHeroArea::showGlow});
        else
            best = std::max(best, kind->second->color);
    }
    // The highest colour wins: weapons of 2 and 4 give the glow of 4. With nothing worn `best`
    // stays 0, which has no entry, and an existing glow is removed.
    const auto glow = GLOWS.find(best);
    if (glow == GLOWS.end()) {
        if (const Ref<Effect> old = std::exchange(glow_, nullptr))
            old->destroy();
        return;
    }
    // An existing effect is kept in its place, and only its picture is loaded anew.
    if (!glow_) {
        glow_ = Effect::fetch();
        glow_->setPosition(hero_->position());
        addAt(glow_, 0); // behind the general
    }
    glow_->load(glow->second);
}
