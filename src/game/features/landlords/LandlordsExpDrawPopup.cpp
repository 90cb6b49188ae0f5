/*
 * Lets the player give a labourer's experience to one of his generals. open stores the labourer,
 * fills the list of generals and has the number refreshed on every frame until hide. The chosen
 * index of the drop-down list leads back to a general through generals_, both for the head icon
 * and for the request that draw sends.
 */
#include "game/features/landlords/LandlordsExpDrawPopup.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandlordPlayerRecord.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/IconHeadItem.h"

namespace {

constexpr int WIDTH = 398;

} // namespace

LandlordsExpDrawPopup::LandlordsExpDrawPopup()
    : head_(make<IconHeadItem>()), exp_(addText(*content_, "landlords_labour_expPop_expText")),
      drawBtn_(addButton(*content_, "landlords_labour_expPopUI_drawBtn", "landlords_labour_drawBtn",
                         {this, &LandlordsExpDrawPopup::draw}, ButtonLook::PLAIN)),
      choice_(make<DropDownList>()) {
    // Centres the content, 398 wide, on the background.
    content_->setX((bgImage->width() - WIDTH) / 2);
    add(content_);
    head_->setStyleName("landlords_labour_expPop_img");
    content_->add(head_);
    for (const char* label : {"landlords_labour_expPop_expLabel", "landlords_labour_expPopUI_distriLabel",
                              "landlords_labour_expPopUI_notmoreLabel"})
        content_->add(make<StyledLabel>(label, label));
    choice_->maxCount = 4;
    choice_->setFaceSkin("deploy_label");
    choice_->setStyleName("landlords_labour_expPop_dwl");
    choice_->answerCallBack = {this, &LandlordsExpDrawPopup::showHead};
    content_->add(choice_);
}

// Does nothing while the popup is already on display, so the labourer cannot be exchanged under an
// open popup. labourer_ has to be set before showExperience, which uses it without a test.
void LandlordsExpDrawPopup::open(const Ref<LandlordPlayerRecord>& labourer) {
    if (parent() || !labourer)
        return;
    labourer_ = labourer;
    fillGenerals();
    showExperience();
    NotificationBus::addToFrameProcessList({this, &LandlordsExpDrawPopup::showExperience});
    show();
}

void LandlordsExpDrawPopup::hide() {
    // Ends the refresh that open started; the same object and method must be named as there.
    NotificationBus::removeFromFrameProcessList({this, &LandlordsExpDrawPopup::showExperience});
    PromptPopup::hide();
}

// Each general and his label are added together, so that the index in the list is also the index
// in generals_. The leader is left out.
void LandlordsExpDrawPopup::fillGenerals() {
    generals_.clear();
    std::vector<std::string> labels;
    for (const Ref<PetInfoRecord>& general : controllers().pet().petList)
        if (general->leaderFlag != GamePropertyKeys::LEADER) {
            generals_.push_back(general);
            labels.push_back(Html::coloured("LV:" + std::to_string(general->level) + " " + Html::plain(general->name),
                                            QualityColors::WHITE));
        }
    // The list then has one row with a hint but no general behind it. That is why showHead and
    // draw test generals_ before they use the index, and why the button is disabled.
    if (generals_.empty())
        labels.push_back(ResourceStore::getHtmlLang("landlords_labour_expPop_getPet"));
    choice_->setData(labels);
    choice_->setSelectedIndex(0);
    drawBtn_->setDisabled(generals_.empty());
    showHead();
}

void LandlordsExpDrawPopup::showHead() {
    head_->setVisible(!generals_.empty());
    if (!generals_.empty())
        head_->loadIcon(ResourcePaths::getNpcSmallHeadIcon(generals_[size_t(choice_->selectedIndex())]->bodyImg));
}

// Called on each frame, because the experience is worked out from the server's clock and grows
// while the popup is open.
void LandlordsExpDrawPopup::showExperience() {
    exp_->fitText(std::to_string(labourer_->experience()));
}

// Only sends the request and leaves the popup open. Whether the labourer has escaped is taken from
// his record at the moment of the tap.
void LandlordsExpDrawPopup::draw() {
    if (!generals_.empty())
        LandlordMessages::CG_LANDOWNER_EXTRACT_EXP(generals_[size_t(choice_->selectedIndex())]->petId,
                                                   labourer_->roleId, labourer_->hasEscaped());
}
