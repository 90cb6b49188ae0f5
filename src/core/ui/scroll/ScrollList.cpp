/*
 * Makes a sprite full of rows scroll by handing itself as content to a ScrollPanel, and it is this
 * panel that goes into the parent. The list holds the panel only weakly, so it keeps place,
 * visibility and settings itself and can build a new panel from them in addTo(). Without a panel
 * the scrolling calls move nothing. Rows are added first, then placed by layoutRows(), and only
 * then does a jump such as scrollToEnd() find the right length.
 */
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
                       const std::optional<Rect>& rect)
    : horizontal_(horizontal), showBars_(showBars), showArrows_(showArrows), place_(placeOf(styleName, rect)) {
    addTo(parent);
}

void ScrollList::addTo(Sprite* parent) {
    // Null the first time, and again once the former panel has gone with its parent. A panel that
    // still lives is just moved to the new parent, with its scroll position.
    Ref<ScrollPanel> panel = scrollPanel.get();
    if (!panel) {
        panel = make<ScrollPanel>(*this, place_.width, place_.height);
        panel->setPosition(place_.x, place_.y);
        panel->scrollVertical = !horizontal_;
        panel->scrollHorizontal = horizontal_;
        panel->setShowBars(showBars_);
        panel->setVisible(visible());
        if (showArrows_) {
            arrows_ = std::make_unique<ScrollArrows>(*panel, horizontal_);
            arrows_->place(place_.width, place_.height, ARROW_DISTANCE);
            // Connected only here, where arrows_ has just been made, because updateArrows() uses
            // arrows_ without a check.
            panel->updateArrows = {this, &ScrollList::updateArrows};
        }
        panel->scrolled = {this, [this] { scrolled(); }};
        scrollPanel = panel;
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
    place_.x = x;
    if (scrollPanel)
        scrollPanel->setX(x);
}

void ScrollList::setViewportY(int y) {
    setPanelY(y);
}

void ScrollList::setPanelY(double y) {
    place_.y = y;
    if (scrollPanel)
        scrollPanel->setY(y);
}

void ScrollList::setViewportSize(int width, int height) {
    place_.width = width;
    place_.height = height;
    if (scrollPanel)
        scrollPanel->setViewportSize(width, height);
    if (arrows_)
        arrows_->place(width, height, ARROW_DISTANCE);
}

// Adds the item behind all others. The first item stays on top, with a frame or glow that reaches beyond it.
void ScrollList::addListItem(DisplayObject* child) {
    // Index 0 puts each new item below the others, so children() runs from the newest to the
    // oldest.
    addAt(child, 0);
}

void ScrollList::layoutRows(int rowHeight) {
    double y = 0;
    // Runs backwards to get the order of adding. After adding A, B and C the children are C, B, A;
    // with a height of 60 they get y 0, 60 and 120. If B is hidden, C moves up to 60.
    for (auto row = children().rbegin(); row != children().rend(); ++row) {
        if (!(*row)->visible())
            continue;
        (*row)->setY(y);
        y += rowHeight ? rowHeight : (*row)->height();
    }
    settle();
}

bool ScrollList::isAtEnd() const {
    return !scrollPanel || scrollPanel->isAtEnd();
}

void ScrollList::skip(double dropped) {
    if (scrollPanel)
        scrollPanel->skip(horizontal_ ? Point{dropped, 0} : Point{0, dropped});
}

void ScrollList::settle() {
    if (scrollPanel)
        scrollPanel->settle();
}

Rect ScrollList::seen() const {
    // The list's own position is 0 or negative while it is within its ends. At y -150 in a view
    // 300 high, the part seen reaches from 150 to 450.
    return scrollPanel ? Rect{-x(), -y(), scrollPanel->viewWidth(), scrollPanel->viewHeight()} : Rect();
}

void ScrollList::clearList() {
    selectShow_ = false;
    // A copy, because a row that is destroyed may leave children() while the loop still runs.
    const std::vector<Ref<DisplayObject>> rows = children();
    for (const Ref<DisplayObject>& child : rows)
        if (const Ref<IDisposable> row = child.as<IDisposable>())
            row->destroy();
}

void ScrollList::reset() {
    // A window can thus call reset() after every refill without losing the place that
    // scrollToItem() has chosen.
    if (scrollPanel && !selectShow_)
        scrollPanel->reset();
}

void ScrollList::scrollToEnd() {
    if (scrollPanel)
        scrollPanel->scrollToEnd();
}

void ScrollList::scrollToItem(DisplayObject* child) {
    selectShow_ = true;
    // The child's position only makes sense here if it lies directly in this list. Its lower right
    // corner is what must show: in a view 300 high, a row from 400 to 460 scrolls the list to
    // -160, and a row that ends at 200 leaves it at 0.
    if (scrollPanel && child && child->parent() == this)
        scrollPanel->scrollToShow(int(child->x() + child->width()), int(child->y() + child->height()));
}
