/*
 * Adds a border, a battle mark and a tip to a draggable head.
 */
#include "game/features/formation/DeployPetListHead.h"

#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/generals/PetTipText.h"

DeployPetListHead::DeployPetListHead() : mark_(make<SkinBitmap>()) {
    add(make<SkinBitmap>("component_grid_border88"));
    add(mark_);
}

void DeployPetListHead::setBattleMark(Mark mark) {
    // The empty name stands for FREE, so a mark left from the formation shown before is replaced
    // as well.
    mark_->setBg(mark == STANDS ? "deploy_battle" : mark == SUBSTITUTE ? "deploy_bgti" : "");
}

void DeployPetListHead::showLongPressTip() {
    ToolTip::show(petTipText(data()));
}

void DeployPetListHead::hideLongPressTip() {
    ToolTip::hide();
}
