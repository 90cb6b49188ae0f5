/*
 * Draws a number in the middle of a small picture.
 */
#include "game/features/fates/FateSlotNumberBadge.h"

#include "core/config/FontSizes.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

FateSlotNumberBadge::FateSlotNumberBadge() : bg_(make<SkinBitmap>("component_bg_num")), text_(make<BaseTextField>()) {
    text_->setStyleName("TopBarUI.num");
    text_->setSize(FontSizes::FONT_SIZE_SMALLL);
    // Added first, so that the text lies over it.
    add(bg_);
    add(text_);
}

void FateSlotNumberBadge::setNumber(int number) {
    text_->fitText(std::to_string(number));
    // Placed anew for each number, since the width changes with the digits: 8 wide on a ground of
    // 20 starts at 6.
    text_->setPosition((bg_->width() - text_->width()) / 2, (bg_->height() - text_->height()) / 2);
}
