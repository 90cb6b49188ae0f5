/*
 * Builds a small window with a head, four values and a fight button, and fills it from one
 * general's record. The constructor lays out the parts once; setAssistRoleData later changes just
 * the picture and the numbers. A press of the button is passed on through clickCallBack, so what
 * follows is up to the owner.
 */
#include "game/features/generals/AssistRolePopup.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/generals/AssistRoleClickTypes.h"

namespace {

constexpr double HEAD_SCALE = 0.7;
constexpr ButtonLook FIGHT_LOOK{"component_btn_80_up", "component_btn_80_light_yellow"};

} // namespace

AssistRolePopup::AssistRolePopup()
    : head_(make<LoadImage>()), hp_(addText(*this, "assistRole_hp")), strength_(addText(*this, "assistRole_strength")),
      uniqueSkill_(addText(*this, "assistRole_uniqueSkill")), wisdom_(addText(*this, "assistRole_wisdom")) {
    addFrame(*bgImage, "prop2_frame");
    const auto line = make<SkinBitmap>("component_bg_line", "prop2_line");
    line->setWidth(WIDHTH - 2 * line->x());
    bgImage->add(line);

    const Point place = ResourceStore::getStyle("assistRole_head").place();
    // The background comes first, so that the head is added over it; both share place and scale to
    // stay aligned.
    for (const Ref<DisplayObject>& part :
         {Ref<DisplayObject>(make<SkinBitmap>("research_icon_bg")), Ref<DisplayObject>(head_)}) {
        part->setPosition(place);
        part->setScale(HEAD_SCALE);
        add(part);
    }
    addText(*this, "assistRole_hpLabel", "assistRole_hp");
    addText(*this, "assistRole_strengthLabel", "assistRole_strength");
    addText(*this, "assistRole_uniqueSkillLabel", "assistRole_uniqueSkill");
    addText(*this, "assistRole_wisdomLabel", "assistRole_wistom");
    addText(*this, "assistRole_positionLabel", "assistRole_position");
    // The callback is read at the press, so the owner can set it after the window is made.
    addButton(*this, "assistRole_fight", "assistRole_fight",
              {this, [this] { clickCallBack(AssistRoleClickTypes::FIGHT); }}, FIGHT_LOOK);
}

void AssistRolePopup::setAssistRoleData(const PetInfoRecord* pet) {
    if (!pet)
        return;
    head_->load(ResourcePaths::getNpcBigHeadIcon(pet->bodyImg));
    hp_->fitText(std::to_string(pet->hpMax));
    strength_->fitText(std::to_string(pet->strength));
    uniqueSkill_->fitText(std::to_string(pet->uniqueSkill));
    wisdom_->fitText(std::to_string(pet->intellect));
}
