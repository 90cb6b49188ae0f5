#include "game/features/beauty/BeautyPrizeTitle.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"

BeautyPrizeTitle::BeautyPrizeTitle() : plate_(make<SkinBitmap>("beauty_chargeBeautyBg")) {
    add(plate_);
    text_ = addText(*this, "PrizeLayout_nameTxt");
}

void BeautyPrizeTitle::showMessages(const std::string& text) {
    text_->fitText(text);
    centre(*text_, *plate_);
}
