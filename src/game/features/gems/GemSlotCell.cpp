/*
 * Keeps one lock picture for the whole life of the cell, and adds or removes it with the state.
 */
#include "game/features/gems/GemSlotCell.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"

GemSlotCell::GemSlotCell() : lock_(make<SkinBitmap>("gem_lock")) {
    lock_->setPosition((width() - lock_->width()) / 2, (height() - lock_->height()) / 2);
    // A virtual call in the base constructor does not reach this override, so the state is applied
    // again here.
    GemSlotCell::setState(state());
}

void GemSlotCell::setState(int state) {
    BagItemCell::setState(state);
    // Set after the base call, so that the gem frame is the one that stays.
    bgImage->setPicture(ResourceStore::getImgData("gemStone_gemStoneFrem"));
    if (state == ItemTypes::CLOSE)
        add(lock_);
    else
        DisplayUtil::removeFromParent(lock_);
}
