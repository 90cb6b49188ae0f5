/*
 * Holds the choice of one general and answers which weapon he wears and which stone is set in it.
 * Only the general is stored: weapon and stone are looked up anew at each call, so they follow a
 * change of equipment. The line of text comes in two steps, as choose() empties it and asks for
 * the weapon's template, and showName() fills it when the template arrives.
 */
#include "game/features/skillstones/SkillStoneWeaponChoice.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/generals/PetTipText.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/features/skillstones/SkillStoneWeaponUtil.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// Counts from the top of the button, so that its label clears the weapon's picture.
constexpr int LABEL_Y = 62; // below the picture of a weapon

} // namespace

SkillStoneWeaponChoice::SkillStoneWeaponChoice()
    : button_(make<Button>(ResourceStore::getLang("skillStone_comboBoxLabel"), "weaponskill_selectbtnbg",
                           "weaponskill_selectbtnbg")),
      name_(BaseTextField::styled("skillStone_curSelectWeaponText")) {
    button_->setStyleName("skillStone_selectWeaponTip");
    button_->setLabelY(LABEL_Y);
    // The tap only opens the list of weapons; the choice itself comes back through choose().
    button_->clickCallBack = {this, [] { views().skillStone().showWeapons(); }};
    add(button_);
    // Added after the button, so the frame is drawn over it, and the name over both.
    add(make<SkinBitmap>("weaponskill_quenchGridBg", "skillStone_weaponGridFrame"));
    add(name_);
}

void SkillStoneWeaponChoice::choose(const Ref<PetInfoRecord>& pet) {
    pet_ = pet;
    button_->setAlpha(pet ? 0 : 1); // what lies below it can be seen then, and it is tapped all the same
    // The old name goes at once, so it can't stand beside the new choice while the template is
    // awaited, and the line stays empty when the general wears no weapon.
    name_->fitText("");
    if (const Ref<ItemInstanceRecord> held = weapon())
        controllers().item().getItemTemplate(held->templateId, {this, &SkillStoneWeaponChoice::showName});
}

Ref<ItemInstanceRecord> SkillStoneWeaponChoice::weapon() const {
    return pet_ ? SkillStoneWeaponUtil::getPetWeapon(pet_->petId) : nullptr;
}

// The temporary reference from weapon() lives until the call has returned, so the bare pointer
// stays valid during the search.
Ref<ItemInstanceRecord> SkillStoneWeaponChoice::stone() const {
    return SkillStoneWeaponUtil::getEmbeddedStone(weapon().get());
}

void SkillStoneWeaponChoice::showName(const Ref<ItemTemplateRecord>& kind) {
    // Looked up again, since another general may have been chosen, or the weapon changed, between
    // the request and this answer.
    const Ref<ItemInstanceRecord> held = weapon();
    // An answer for a template that is no longer the worn one is dropped. A weapon found here also
    // means that pet_ is set, as weapon() gives nothing without it, so *pet_ below can be read.
    if (held && held->templateId == kind->templateId)
        name_->singleLineHtml(ResourceStore::getHtmlLang("skillStone_petWeaponLabel",
                                                         {petNameText(*pet_, FontSizes::FONT_SIZE_SMALLL),
                                                          Html::coloured(Html::plain(kind->name),
                                                                         QualityColors::getColorByType(kind->color))}),
                              ResourceStore::getStyle("skillStone_curSelectWeaponText").w);
}
