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
    light_->setSize(itemWidth, itemHeight);
    light_->setPosition(-EDGE, 0);
    addAt(light_, 0);
}

void GridListItem::onClick() {
    clickItemCallBack(*this);
}
