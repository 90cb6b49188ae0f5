/*
 * Stacks the widgets of features from top to bottom in a scrolling list, in the order of their
 * pushes. A widget's parent is the only record of whether it is in the column, so a second push or
 * a pop of a foreign widget changes nothing. Showing and closing move just the column; its widgets
 * stay until pop or clear.
 */
#include "game/features/hud/RightSideWidgetStack.h"

#include "core/ui/core/ClosingRow.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/utils/DisplayUtil.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr int WIDTH = 110;
constexpr int GAP = 5;

} // namespace

RightSideWidgetStack::RightSideWidgetStack()
    : list_(make<ScrollList>("", this, false, false, true, Rect{0, 0, WIDTH, double(viewHeight_)})) {}

void RightSideWidgetStack::push(DisplayObject* widget) {
    if (!widget || widget->parent() == list_)
        return;
    widget->setX(WIDTH); // out of sight until it has its place
    list_->add(widget);
    layoutItems();
}

void RightSideWidgetStack::pop(DisplayObject* widget) {
    if (!widget || widget->parent() != list_)
        return;
    list_->remove(widget);
    layoutItems();
}

void RightSideWidgetStack::layoutItems() {
    setX(StageLayers::WIN_WIDTH - WIDTH);
    double y = 0;
    ClosingRow row;
    for (const Ref<DisplayObject>& widget : list_->children()) {
        // Widgets are centred: one 80 wide gets x = 15. After heights of 40 and 60, the third
        // starts at y = 110, both gaps included.
        row.move(*widget, (WIDTH - widget->width()) / 2, y);
        y += widget->height() + GAP;
    }
    list_->reset();
}

void RightSideWidgetStack::scrollTo(DisplayObject* widget) {
    if (widget && widget->parent() == list_)
        list_->scrollToItem(widget);
}

void RightSideWidgetStack::setViewHeight(int height) {
    if (height == viewHeight_)
        return;
    viewHeight_ = height;
    list_->setViewportSize(WIDTH, height);
    list_->reset();
}

void RightSideWidgetStack::show() {
    DisplayUtil::addBottom(&views().stageLayers->ui(), this);
}

void RightSideWidgetStack::close() {
    removeFromParent();
}

void RightSideWidgetStack::clear() {
    list_->clearList();
    list_->removeAll();
}
