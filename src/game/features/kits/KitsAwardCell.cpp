/*
 * Dresses an item cell as a picture of an award that cannot be dragged, and takes the item's
 * special properties from its template once that has loaded.
 */
#include "game/features/kits/KitsAwardCell.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/data/ItemTemplateRecord.h"

KitsAwardCell::KitsAwardCell() {
    dragEnabled = false;
    bgImage->setPicture(ResourceStore::getImgData("component_grid_bg"));
    iconImage->setPosition(2, 2);
    cellFrame->setBg("component_grid_border88");
}

void KitsAwardCell::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    BagItemCell::onTemplateLoaded(kind);
    itemData->specProps = kind->specProps;
}
