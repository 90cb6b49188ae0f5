/*
 * Ignores a tap if the pointer has moved more than 20 up or down since the press. pressEnabled
 * notes the pointer's height on the stage, and onClick compares it with the height at the end, so
 * pressEnabled has to run before onClick.
 */
#include "core/ui/tab/ScrollSafeCheckBox.h"

#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/display/Stage.h"

#include <cmath>

namespace {

constexpr double FURTHEST = 20; // a finger that has moved further up or down has scrolled

} // namespace

ScrollSafeCheckBox::ScrollSafeCheckBox(const std::string& label, const std::string& buttonSkin, bool selected,
                                       const std::string& chosenSkin, const std::string& normalSkin,
                                       const std::string& textStyle)
    : CheckBox(label, selected, chosenSkin, normalSkin, textStyle), cbImg_(make<SkinBitmap>(buttonSkin)) {
    addAt(cbImg_, 0);
    // Both states get the label's present colour, so they do not differ in it.
    selectedColor = unselectedColor = textBox->textColor();
    relayout();
}

void ScrollSafeCheckBox::relayout() {
    cbImg_->setX(boxImage->width() + 3);
    SkinBitmap& lower = boxImage->height() < cbImg_->height() ? *boxImage : *cbImg_;
    // Centres the less tall of the two pictures: 20 high within 40 puts it at 10. This comes
    // before centreText, which goes by the place of the box.
    lower.setY((height() - lower.height()) / 2);
    textBox->setX(cbImg_->x() + (cbImg_->width() - textBox->textWidth() - 4) / 2);
    centreText();
}

bool ScrollSafeCheckBox::pressEnabled() {
    oldY_ = StageLayers::stage->pointerPosition().y;
    return false;
}

void ScrollSafeCheckBox::onClick() {
    if (std::abs(StageLayers::stage->pointerPosition().y - oldY_) <= FURTHEST)
        CheckBox::onClick();
}
