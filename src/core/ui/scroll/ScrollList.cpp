#include "core/ui/scroll/ScrollList.h"

#include "core/res/ResourceStore.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr double ARROW_DISTANCE = 20;

Rect placeOf(const std::string& styleName, const std::optional<Rect>& rect) {
    if (styleName.empty())
        return rect.value_or(Rect());
    const StyleRecord style = ResourceStore::getStyle(styleName);
    return {double(style.x), double(style.y), double(style.w), double(style.h)};
}

} // namespace

ScrollList::ScrollList(const std::string& styleName, Sprite* parent, bool horizontal, bool showBars, bool showArrows,
                       const std::optional<Rect>& rect) {
    const Rect place = placeOf(styleName, rect);
    const Ref<ScrollPanel> panel = make<ScrollPanel>(*this, place.width, place.height);
    scrollPanel = panel;
    panel->setPosition(place.x, place.y);
    panel->scrollVertical = !horizontal;
    panel->scrollHorizontal = horizontal;
    panel->setShowBars(showBars);
    if (showArrows) {
        arrows_ = std::make_unique<ScrollArrows>(*panel, horizontal);
        arrows_->place(place.width, place.height, ARROW_DISTANCE);
        panel->updateArrows = {this, &ScrollList::updateArrows};
    }
    DisplayUtil::addChild(parent, panel);
}

void ScrollList::bringToFront() {
    DisplayUtil::bringTop(scrollPanel.get());
}

void ScrollList::setVisible(bool visible) {
    Sprite::setVisible(visible);
    if (scrollPanel)
        scrollPanel->setVisible(visible);
}

void ScrollList::setViewportX(int x) {
    if (scrollPanel)
        scrollPanel->setX(x);
}

void ScrollList::setViewportY(int y) {
    setPanelY(y);
}

void ScrollList::setPanelY(double y) {
    if (scrollPanel)
        scrollPanel->setY(y);
}

void ScrollList::setViewportSize(int width, int height) {
    if (scrollPanel)
        scrollPanel->setViewportSize(width, height);
    if (arrows_)
        arrows_->place(width, height, ARROW_DISTANCE);
}

// Behind all others: the first item stays on top, and its frame or glow with it.
void ScrollList::addListItem(DisplayObject* child) {
    addAt(child, 0);
}

void ScrollList::layoutRows(int rowHeight) {
    double y = 0;
    for (auto row = children().rbegin(); row != children().rend(); ++row) {
        if (!(*row)->visible())
            continue;
        (*row)->setY(y);
        y += rowHeight ? rowHeight : (*row)->height();
    }
    settle();
}

void ScrollList::settle() {
    if (scrollPanel)
        scrollPanel->settle();
}

void ScrollList::clearList() {
    selectShow_ = false;
    const std::vector<Ref<DisplayObject>> rows = children();
    for (const Ref<DisplayObject>& child : rows)
        if (const Ref<IDisposable> row = child.as<IDisposable>())
            row->destroy();
}

void ScrollList::reset() {
    if (scrollPanel && !selectShow_)
        scrollPanel->reset();
}

void ScrollList::scrollToEnd() {
    if (scrollPanel)
        scrollPanel->scrollToEnd();
}

void ScrollList::scrollToItem(DisplayObject* child) {
    selectShow_ = true;
    if (scrollPanel && child && child->parent() == this)
        scrollPanel->scrollToShow(int(child->x() + child->width()), int(child->y() + child->height()));
}
