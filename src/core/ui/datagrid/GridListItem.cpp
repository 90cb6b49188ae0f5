/*
 * Gives a row its hit area, its light and its check of taps. A press notes the record shown, and a
 * tap is let through only if it still fits; `onClick` then reports to the list.
 */
#include "core/ui/datagrid/GridListItem.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr int EDGE = 6; // the light fades out so far beside the row

} // namespace

GridListItem::GridListItem(int width, int height)
    : itemWidth(width + 2 * EDGE), itemHeight(height), fixedHeight_(height) {
    DisplayUtil::drawHitByRect(this, {0, 0, double(width), double(height)});
}

void GridListItem::setSelected(bool selected) {
    if (!selected)
        return remove(light_);
    if (!light_)
        light_ = make<SkinBitmap>("component_bg_over");
    // A row 650 wide has a light of 662, from -6 to 656.
    light_->setSize(itemWidth, itemHeight);
    light_->setPosition(-EDGE, 0);
    // Index 0 puts the light behind the row's content.
    addAt(light_, 0);
}

void GridListItem::handlePointer(const PointerEvent& event) {
    if (event.kind == PointerEvent::DOWN)
        pressedData_ = data_;
    else if (event.kind == PointerEvent::TAP || event.kind == PointerEvent::DOUBLE_TAP)
        event.stopped = data_ != pressedData_ && !(data_ && pressedData_ && data_->isSame(*pressedData_));
}

void GridListItem::onClick() {
    clickItemCallBack(*this);
}
