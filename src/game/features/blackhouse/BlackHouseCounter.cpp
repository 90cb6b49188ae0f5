/*
 * Shows a picture with a count beside it. The count is limited before it is stored and shown, so
 * both agree: -2 is kept as 0 and reads "× 0".
 */
#include "game/features/blackhouse/BlackHouseCounter.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

#include <algorithm>

BlackHouseCounter::BlackHouseCounter(const std::string& picture, Point place) : text_(make<BaseTextField>()) {
    const auto icon = make<SkinBitmap>(picture);
    icon->setPosition(place);
    add(icon);
    text_->setStyleName("HpArea_text");
    add(text_);
}

void BlackHouseCounter::setCount(int count) {
    count_ = std::max(count, 0);
    text_->fitHtml("× " + std::to_string(count_));
}
