/*
 * Shows the card in colour for OPEN and in grey for DISABLE, hides it in any other state, and
 * centres the word on it.
 */
#include "game/features/tavern/TavernCardButton.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"

TavernCardButton::TavernCardButton()
    : card_(make<SkinBitmap>("component_btn_card")), label_(BaseTextField::styled("turnCardTxt")) {
    add(card_);
    add(label_);
    setVisible(false);
}

void TavernCardButton::setBtnState(int state) {
    btnState_ = state;
    setVisible(state == OPEN || state == DISABLE);
    if (visible())
        card_->setBg(state == OPEN ? "component_btn_card" : "component_btn_card2");
}

void TavernCardButton::setBtnLabel(const std::string& text) {
    // The text is fitted first, as centring needs its final size: a word 50 wide on a card of 80
    // begins at 15.
    label_->fitText(text, card_->width());
    label_->setPosition((card_->width() - label_->width()) / 2, (card_->height() - label_->height()) / 2);
}
