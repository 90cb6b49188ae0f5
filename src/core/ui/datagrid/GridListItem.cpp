#include "core/ui/datagrid/GridListItem.h"

#include "core/ui/img/SkinBitmap.h"

namespace {

// All lists share one, so that one row at most is highlighted.
SkinBitmap& highlightBar() {
    static const Ref<SkinBitmap>& bar = *new Ref<SkinBitmap>(make<SkinBitmap>());
    return *bar;
}

} // namespace

void GridListItem::onClick() {
    SkinBitmap& bar = highlightBar();
    bar.setBg("component_bg_over");
    bar.setSize(itemWidth, itemHeight);
    bar.setPosition(-6, 0);
    addAt(&bar, 0);
    clickItemCallBack(*this);
}
