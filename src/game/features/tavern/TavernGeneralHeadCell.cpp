/*
 * Shows a general's head and, while it is held, a glow and a tip about him; only his id is kept,
 * so the tip looks him up in the roster each time.
 */
#include "game/features/tavern/TavernGeneralHeadCell.h"

#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/ColorStateFilters.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTipText.h"
#include "game/frame/ControllerRegistry.h"

void TavernGeneralHeadCell::setData(const PetInfoRecord* pet) {
    // Without a general the old id and the old picture both go.
    petId_ = pet ? pet->petId : Long64();
    if (pet)
        setHeadIcon(pet->bodyImg);
    else
        head().destroy();
}

void TavernGeneralHeadCell::showLongPressTip() {
    ColorStateFilters::setGlow(this);
    ToolTip::show(petTipText(controllers().pet().getPetById(petId_)));
}

void TavernGeneralHeadCell::hideLongPressTip() {
    ColorStateFilters::setGlow(this, false);
    ToolTip::hide();
}
