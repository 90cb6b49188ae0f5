/*
 * Shows one position, which is closed until open is called and closed again by release. The
 * general himself is kept in the inner head, so whether somebody stands here is asked of data(),
 * while isOpen_ tells whether the formation has the position at all. Taps and effects need a
 * general; a drop is accepted in any state and turned into a request, without changing the slot.
 */
#include "game/features/formation/DeploySlot.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTipText.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr double WIDTH = 103;
constexpr double HEIGHT = 150;
constexpr double LEADER_MARGIN = 4;
constexpr double FRAME = 5; // what it covers at each side

} // namespace

DeploySlot::DeploySlot(int position)
    : pos(position), bg_(make<SkinBitmap>()), head_(make<DeployPetHead>(IconScaleFactors::s128_150)),
      nameText_(make<BaseTextField>()), border_(make<SkinBitmap>("deploy_border")),
      handBg_(make<SkinBitmap>("deploy_bg22", "deploy_item_handBg")), handText_(make<BaseTextField>()) {
    const auto nameBg = make<SkinBitmap>("deploy_namebg", "deploy_item_namebg");
    nameBg->setWidth(WIDTH);
    nameText_->setStyleName("deploy_item_petname");
    handText_->setStyleName("deploy_item_handtxt");
    name_->add(nameBg);
    name_->add(nameText_);
    hand_->add(handBg_);
    hand_->add(handText_);
    DisplayUtil::drawHitByRect(head_, {0, 0, WIDTH, HEIGHT}); // the general can be dragged by the name below too
    // The order is the stacking: the background lies lowest, and the turn lies above the border.
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{bg_, head_, name_, border_, hand_})
        add(part);
    release();
}

void DeploySlot::open(const Long64& petId) {
    const Ref<PetInfoRecord> pet = controllers().pet().getPetById(petId);
    // Open even when the roster knows no such general; name and turn are then hidden, and the slot
    // can still receive one.
    isOpen_ = true;
    bg_->setBg("deploy_open");
    head_->setData(pet);
    border_->setVisible(true);
    name_->setVisible(bool(pet));
    hand_->setVisible(bool(pet));
    if (!pet)
        return;
    // The name has 103 - 2 * 5 = 93 to fit in, so that it keeps clear of the border.
    showPetName(*nameText_, pet->name, petQuality(*pet), FontSizes::FONT_SIZE_SMALLL_BEST, WIDTH, WIDTH - 2 * FRAME);
}

void DeploySlot::release() {
    isOpen_ = false;
    bg_->setBg("deploy_close");
    head_->setData(nullptr);
    for (const Ref<Sprite>& part : {name_, hand_})
        part->setVisible(false);
    border_->setVisible(false);
    setGlow(false);
}

void DeploySlot::setOrderIndex(int index) {
    handText_->fitText(ResourceStore::getLang("deployIndex_" + std::to_string(index)));
    // Centred after the fitting, because the width depends on the new text.
    handText_->setX(handBg_->x() + (handBg_->width() - handText_->width()) / 2);
}

void DeploySlot::setLeaderIcon(DisplayObject& icon) {
    // Sits in the top right corner: an icon 30 wide goes to x = 103 - 30 - 4 = 69.
    icon.setPosition(WIDTH - icon.width() - LEADER_MARGIN, LEADER_MARGIN);
    add(&icon);
}

void DeploySlot::setGlow(bool glows) {
    ColorStateFilters::setGlow(bg_, glows);
}

void DeploySlot::playEffect() {
    if (data())
        Effect::play(*this, ResourcePaths::CHANGE_DEPLOY, {WIDTH / 2, HEIGHT / 2});
}

void DeploySlot::onClick() {
    if (data())
        clickCallBack(pos);
}

void DeploySlot::onDropPet(const Long64& petId) {
    // Dropping a general on his own position asks for nothing. A closed slot counts as outside, so
    // whoever is dropped there is taken out of the formation with -1.
    if (!data() || data()->petId != petId)
        DeployPetHead::send(petId, isOpen_ ? pos : -1);
}
