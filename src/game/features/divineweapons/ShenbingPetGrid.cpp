/*
 * Turns a bag cell into a bare weapon icon: the constructor strips the background and frame and
 * sets a fixed hit area, and a loaded template starts an icon load that ends in `centreIcon`.
 */
#include "game/features/divineweapons/ShenbingPetGrid.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/data/ItemTemplateRecord.h"

ShenbingPetGrid::ShenbingPetGrid() {
    selectBorder = nullptr;
    remove(bgImage);
    remove(cellFrame);
    DisplayUtil::drawHitByRect(this, {0, 0, SIZE, SIZE});
}

void ShenbingPetGrid::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    if (kind)
        iconImage->load(ResourcePaths::getShenbingItemIcon(kind->icon), {this, &ShenbingPetGrid::centreIcon},
                        LoadConstants::ITEM_PRIORITY);
}

void ShenbingPetGrid::centreIcon() {
    // The size is known only after loading: an icon 60 wide goes to x = (100 - 60) / 2 = 20.
    iconImage->setPosition((SIZE - iconImage->width()) / 2, (SIZE - iconImage->height()) / 2);
}
