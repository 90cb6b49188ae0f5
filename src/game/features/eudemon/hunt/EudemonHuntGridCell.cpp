/*
 * Draws one cell as three layers, the picture, the type icon and the count, each added above the
 * one before. A new count also sets the colour, while setInColour changes the colour alone, so
 * whichever of the two is called last decides how the cell looks.
 */
#include "game/features/eudemon/hunt/EudemonHuntGridCell.h"

#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"

namespace {

constexpr int CORNER = 3; // of the small picture, from the lower right one

} // namespace

EudemonHuntGridCell::EudemonHuntGridCell(int number)
    : index(number), picture_(make<SkinBitmap>("eudemon_" + std::to_string(number + 1))),
      countText_(make<BaseTextField>()) {
    countText_->setStyleName("EudemonGrid_count");
    add(picture_);
    add(typeIcon_);
    add(countText_);
}

void EudemonHuntGridCell::setCount(int count) {
    count_ = count;
    countText_->fitText(std::to_string(count));
    setInColour(count > 0);
}

void EudemonHuntGridCell::setInColour(bool inColour) {
    ColorStateFilters::setbwBitmap(this, !inColour);
}

void EudemonHuntGridCell::setTypeIcon(const std::string& skin) {
    // The place is worked out from the icon's own width and height, so the skin is set first.
    typeIcon_->setBg(skin);
    typeIcon_->setPosition(picture_->width() - typeIcon_->width() - CORNER,
                           picture_->height() - typeIcon_->height() - CORNER);
}

void EudemonHuntGridCell::showLongPressTip() {
    ToolTip::show(tipCallBack(*this));
}

void EudemonHuntGridCell::hideLongPressTip() {
    ToolTip::hide();
}
