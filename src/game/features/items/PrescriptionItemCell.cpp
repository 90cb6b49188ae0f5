/*
 * An equipment cell that brings an upgrade button with it while canUsePrescription holds. The
 * button goes as soon as the cell is given other data, and comes back only in onTemplateLoaded,
 * because the template names the blueprint and the level needed. A press sends the place of the
 * item that the cell holds at that moment.
 */
#include "game/features/items/PrescriptionItemCell.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/NarrowText.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

using Keys = GamePropertyKeys;

namespace {

constexpr double MIDDLE = 44;

// Whether the player has the blueprint, and the general whom he looks at may use it.
bool canUsePrescription(const ItemTemplateRecord& kind) {
    const PetRosterController& roster = controllers().pet();
    const PropertyMap* pet = roster.getPetProps(roster.selectedPetId);
    const int blueprint = toInt(ItemTemplateRecord::getSpecProByKey(&kind, Keys::UPGRADE_TUZHI));
    const int level = toInt(ItemTemplateRecord::getSpecProByKey(&kind, Keys::UPGRADE_NEED_LEVEL));
    // The order matters: pet may be null and is tested before its level is read, and the bag is
    // searched last. A blueprint of 0 means that there is none. With a needed level of 30, a
    // general of level 30 passes and one of 29 does not.
    return pet && blueprint != 0 && (*pet)[Keys::LEVEL].toInt() >= level &&
           controllers().item().findBagItemByTemplate(blueprint);
}

} // namespace

PrescriptionItemCell::PrescriptionItemCell(const std::string& label) : upBtn_(make<Button>("", "role_up", "role_up")) {
    const auto text = BaseTextField::styled("equip_text_laebl");
    text->fitText(label);
    narrow(*text, 2 * MIDDLE);
    // Centres the label on (44, 44): one that is 60 wide starts at x = 44 - 30 = 14.
    text->setPosition(MIDDLE - text->width() / 2, MIDDLE - text->height() / 2);
    addAt(text, 1); // the icon covers it
    upBtn_->clickCallBack = {this, &PrescriptionItemCell::usePrescription};
    // The button is not a child of the cell, so it has to pass a long press on for the cell's tip
    // to show.
    upBtn_->tipShowCallBack = {this, &PrescriptionItemCell::showLongPressTip};
    upBtn_->tipHideCallBack = {this, &PrescriptionItemCell::hideLongPressTip};
}

void PrescriptionItemCell::setData(ItemInstanceRecord* item) {
    // Must come before the base call: should that deliver the new template at once, removing the
    // button afterwards would take off the one just added.
    upBtn_->removeFromParent();
    BagItemCell::setData(item);
}

void PrescriptionItemCell::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    BagItemCell::onTemplateLoaded(kind);
    Sprite* page = parent();
    if (!page || !kind || !itemData || !canUsePrescription(*kind))
        return upBtn_->removeFromParent();
    // Both share a parent, so the button's place is the cell's own plus an offset from the style.
    // It is worked out only here: a cell that is moved later does not take the button along.
    upBtn_->setPosition(position() + ResourceStore::getStyle("Equip_use_prescription").place());
    page->add(upBtn_);
}

void PrescriptionItemCell::usePrescription() {
    if (itemData)
        ItemMessages::CG_OPEN_ITEM(itemData->bagId, itemData->index, itemData->ownerPetId);
}
