/*
 * Shows a picture and description of one kind of eudemon on a card with a close button. The
 * picture loads on its own time, so setData writes the text at once and placePicture follows when
 * the loading is done.
 */
#include "game/features/eudemon/hunt/EudemonExchangeShowCard.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

namespace {

constexpr int PICTURE_Y = 50;
constexpr Point CLOSE{5, 25}; // from the upper right corner

} // namespace

EudemonExchangeShowCard::EudemonExchangeShowCard() : picture_(make<LoadImage>()), text_(make<BaseTextField>()) {
    const auto background = make<SkinBitmap>("eudemon_EudemonShowPanel_BG");
    add(background);
    // Kept from the background, because both the button and the later centring of the picture
    // depend on it.
    cardWidth_ = background->width();
    picture_->setStyleName("EudemonExchangShowUI_eudemonImg");
    add(picture_);
    text_->setStyleName("EudemonExchangShowUI_propTxt");
    add(text_);
    const auto closeButton = make<Button>("", "component_close_btn_up", "component_close_btn_down");
    closeButton->setPosition(cardWidth_ - closeButton->width() - CLOSE.x, CLOSE.y);
    closeButton->clickCallBack = {this, &EudemonExchangeShowCard::hide};
    add(closeButton);
}

void EudemonExchangeShowCard::setData(const EudemonTemplateRecord& kind) {
    picture_->load(ResourcePaths::getNpcBodyHeadIcon(kind.img), {this, &EudemonExchangeShowCard::placePicture});
    text_->fitHtml(kind.desc);
}

void EudemonExchangeShowCard::placePicture() {
    // The width is known only after loading. On a card 300 wide, a picture of 200 starts at x =
    // 50.
    picture_->setPosition((cardWidth_ - picture_->width()) / 2, PICTURE_Y);
}

void EudemonExchangeShowCard::hide() {
    // The picture and text are cleared too, so setData has to fill the card before it is shown
    // again.
    removeFromParent();
    picture_->destroy();
    text_->setText("");
}
