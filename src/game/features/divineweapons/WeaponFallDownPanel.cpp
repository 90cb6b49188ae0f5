/*
 * Connects the window to the rest of the game. `onShow` subscribes to a chosen general, a double
 * tap, a drop and changed properties. These lead to `refresh`, which redraws everything for
 * `petId_`, or to `move`, which asks the item controller to shift a weapon. `petId_` is checked
 * against the roster before a redraw, and it also goes with each move, whether the weapon is put
 * on or taken off.
 */
#include "game/features/divineweapons/WeaponFallDownPanel.h"

#include "core/config/NotificationIds.h"
#include "core/ui/core/PopupMenu.h"
#include "game/features/divineweapons/ShenbingMainView.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemCell.h"

using Bags = BagPackIds;

namespace {

constexpr int ANY_SLOT = -1;

} // namespace

WeaponFallDownPanel::WeaponFallDownPanel() : window_(own<ShenbingMainView>()) {}

void WeaponFallDownPanel::onShow() {
    heard.add(NotificationIds::SELECT_PET, {this, &WeaponFallDownPanel::onPetChosen});
    heard.add(NotificationIds::ONDOUBLE_CLICK_GRID, {this, &WeaponFallDownPanel::onDoubleTap});
    heard.add(NotificationIds::ONPUT_GRID, {this, &WeaponFallDownPanel::onDrop});
    heard.add(NotificationIds::PROP_CHANGE, {this, &WeaponFallDownPanel::onProps});
    refresh();
}

void WeaponFallDownPanel::onClose() {
    views().petHeadStrip().hide();
    window_->close();
}

// Whoever has left the team is no longer shown; the hero takes his place.
void WeaponFallDownPanel::refresh() {
    if (!isOpen())
        return;
    const PetRosterController& roster = controllers().pet();
    // This also replaces the initial id at the first showing. With an empty roster the id is reset
    // to its default.
    if (!roster.getPetById(petId_))
        petId_ = roster.petList.empty() ? Long64() : roster.petList.front()->petId;
    window_->refresh(petId_);
}

void WeaponFallDownPanel::onProps() {
    // The count of universal pieces is a player property and lies in no bag, so its changes are
    // caught here; those of other properties cause no redraw.
    if (controllers().playerProps().hasChanged(GamePropertyKeys::SHENBINGDEBRIS))
        refresh();
}

void WeaponFallDownPanel::onPetChosen(const Notification& note) {
    views().petHeadStrip().hide();
    if (const Ref<PetInfoRecord> pet = note.body.object<PetInfoRecord>()) {
        petId_ = pet->petId;
        refresh();
    }
}

// ---- Weapons change their places. The server decides what a general can wear.

void WeaponFallDownPanel::onDoubleTap(const Notification& note) {
    const Ref<ItemCell> cell = note.body.object<ItemCell>();
    PopupMenu::hide();
    if (!cell || !cell->data())
        return;
    // From the bag the weapon goes to the general, from anywhere else back to the bag, with no
    // particular slot asked for.
    move(*cell, cell->packId == Bags::WEAPON_FALLDOWN ? Bags::WEAPON_FALLDOWN_PET : Bags::WEAPON_FALLDOWN, ANY_SLOT);
}

void WeaponFallDownPanel::onDrop(const Notification& note) {
    const Ref<ItemCell> target = note.body.object<ItemCell>(), dragged = note.type.object<ItemCell>();
    if (!target || !dragged)
        return;
    const bool isInSameBag = target->packId == dragged->packId;
    // Within one bag, a drop on the same slot or on a cell with slot -1 changes nothing. Between
    // bags -1 is passed on as the target slot.
    if (isInSameBag && (target->slotIndex == dragged->slotIndex || target->slotIndex == ANY_SLOT))
        return;
    move(*dragged, target->packId, target->slotIndex);
}

void WeaponFallDownPanel::move(const ItemCell& from, int toBag, int toSlot) {
    // With no general to name, no request is made.
    if (!petId_.isZero())
        controllers().item().moveItem(from.packId, from.slotIndex, toBag, toSlot, petId_);
}
