/*
 * Lays out a line of text on a plate with an ornament at either side, anew for each text.
 */
#include "game/features/beauty/BeautyPrizeTitle.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"

namespace {

constexpr double GAP = 8; // between the text and its ornaments

} // namespace

BeautyPrizeTitle::BeautyPrizeTitle()
    : plate_(make<SkinBitmap>("beauty_chargeBeautyBg")), left_(make<SkinBitmap>("beauty_leftArrow")),
      right_(make<SkinBitmap>("beauty_rightArrow")) {
    for (const Ref<SkinBitmap>& part : {plate_, left_, right_})
        add(part);
    text_ = addText(*this, "PrizeLayout_nameTxt");
}

// The text is fitted and centred first, because both ornaments are placed from its final position
// and width. A text at x 100 and 60 wide puts a left ornament of width 20 at 72 and the right one
// at 168.
void BeautyPrizeTitle::showMessages(const std::string& text) {
    text_->fitText(text);
    centre(*text_, *plate_);
    left_->setPosition(text_->x() - GAP - left_->width(), (plate_->height() - left_->height()) / 2);
    right_->setPosition(text_->x() + text_->width() + GAP, (plate_->height() - right_->height()) / 2);
}
