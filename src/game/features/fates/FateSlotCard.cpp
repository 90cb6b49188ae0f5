/*
 * Shows a hunted fate as a card with icon and coloured name. setData keeps the record and asks for
 * the item's template; the picture, the name and the grey flag follow in onTemplateLoaded.
 */
#include "game/features/fates/FateSlotCard.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/fates/FateSlotItemCell.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

FateSlotCard::FateSlotCard()
    : bg_(make<SkinBitmap>("fateslot_cardBg")), icon_(make<LoadImage>()), name_(make<BaseTextField>()) {
    setChildrenTakePointer(false);
    icon_->setStyleName("FateSlotCard.card");
    name_->setStyleName("FateSlotCard.cardname");
    name_->setSize(FontSizes::FONT_SIZE_SMALLL);
    add(bg_);
    add(icon_);
    add(name_);
}

double FateSlotCard::cellWidth() const {
    return bg_->width();
}

// The record must not be null. The flag is reset before the request, so the card does not count as
// grey until its template is known.
void FateSlotCard::setData(const Ref<ItemInstanceRecord>& record) {
    record_ = record;
    isGray_ = false;
    controllers().item().getItemTemplate(record->templateId, {this, &FateSlotCard::onTemplateLoaded});
}

void FateSlotCard::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    // If the card has been given a fate of another kind meanwhile, the answer for the earlier kind
    // is dropped here.
    if (!kind || kind->templateId != record_->templateId)
        return;
    icon_->load(ResourcePaths::getItemIcon(kind->icon), {}, LoadConstants::ITEM_PRIORITY);
    const uint32_t colour = QualityColors::getFateColor(FateSlotItemCell::colorOf(*record_, *kind));
    isGray_ = colour == QualityColors::GRAY;
    name_->fitText(kind->name, cellWidth());
    name_->setTextColor(colour);
    // Centred last, because the place depends on the width of the fitted name.
    centre(*name_, 0, cellWidth());
}
