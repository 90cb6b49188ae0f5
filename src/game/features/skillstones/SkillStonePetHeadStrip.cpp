/*
 * Builds the strip anew each time it is toggled into view, with one head for each general who
 * wears a weapon. A head shows its mark at once and loads the weapon's icon when the item template
 * is handed to it. It keeps only the general's id and looks the record up when the choice is asked
 * for.
 */
#include "game/features/skillstones/SkillStonePetHeadStrip.h"

#include "core/config/FontSizes.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTipText.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/skillstones/SkillStoneWeaponUtil.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr Point ICON{20, 8};

// A general's weapon, with a mark that says whether there is a stone in it.
class SkillStonePetHead : public StripHead {
public:
    SkillStonePetHead(const PetInfoRecord& pet, const ItemInstanceRecord& weapon)
        : StripHead(petNameText(pet, FontSizes::FONT_SIZE_SMALLL_BEST)), petId_(pet.petId) {
        image->setPosition(ICON);
        // A weapon counts as having a stone when its added properties hold a skill name that is
        // not empty.
        const bool hasStone =
            !ItemInstanceRecord::getAddonProByKey(&weapon, GamePropertyKeys::WEAPON_SKILL_NAME).empty();
        const auto tag = make<SkinBitmap>(hasStone ? "weaponskill_tagWithStone" : "weaponskill_tag");
        tag->setPosition(ICON);
        add(tag);
        // The icon's name stands in the template and not in the weapon's own record, so the
        // picture has to wait for onTemplate.
        controllers().item().getItemTemplate(weapon.templateId, {this, &SkillStonePetHead::onTemplate});
    }

private:
    void onTemplate(const Ref<ItemTemplateRecord>& kind) { image->load(ResourcePaths::getItemIcon(kind->icon)); }
    Ref<Object> choice() const override { return controllers().pet().getPetById(petId_); }

    const Long64 petId_;
};

} // namespace

void SkillStonePetHeadStrip::toggle() {
    if (isShown())
        return hide();
    std::vector<Ref<StripHead>> heads;
    // Generals without a weapon are left out: of three generals with one unarmed, two heads are
    // shown.
    for (const Ref<PetInfoRecord>& pet : controllers().pet().petList)
        if (const Ref<ItemInstanceRecord> weapon = SkillStoneWeaponUtil::getPetWeapon(pet->petId))
            heads.push_back(make<SkillStonePetHead>(*pet, *weapon));
    showHeads(heads);
}
