/*
 * Moves the current page with the finger and turns it once the slide is over. During a drag,
 * preShow() has the owner fill a second container that is a child of the first and so travels with
 * it. On release the base class judges the swipe, but onSwipe() merely stores it in swipe_.
 * finishSwipe() then passes it on to turnTo(), which changes the page number and calls the owner,
 * and puts the containers back.
 */
#include "core/ui/scroll/PagedScrollBox.h"

#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/app/Loop.h"

#include <cmath>

namespace {

constexpr double SLIDE = 0.1;   // seconds that a page takes to its place
// Must stay longer than SLIDE, or the containers would be put back while the page is still
// sliding.
constexpr double SETTLE = 0.12; // seconds until the owner fills the page anew
constexpr int POINT_SIZE = 10;

} // namespace

PagedScrollBox::PagedScrollBox(bool showPage, bool pageLoop) : showPage_(showPage), pageLoop_(pageLoop) {
    // Also the way after which onDragMove() asks for the coming page, so a swipe that counts has
    // its page beside it.
    dragThreshold = 50;
    add(contain_);
}

void PagedScrollBox::setViewRect(const Rect& rect, bool showArrows, double arrowDistance) {
    maskRect_ = rect;
    maskShape_->drawing().clear().fill(0x000001, 0).rect(rect);
    add(maskShape_);
    contain_->setMask(maskShape_);
    setShowArrows(showArrows, arrowDistance);
    updateArrows(pageTowards(RIGHT) != 0, pageTowards(LEFT) != 0);
}

void PagedScrollBox::setPages(int currentPage, int totalPages) {
    curPage_ = currentPage;
    totalPage_ = totalPages;
    for (const Ref<SkinBitmap>& point : points_)
        point->removeFromParent();
    points_.clear();
    updateArrows(pageTowards(RIGHT) != 0 && totalPages > 1, pageTowards(LEFT) != 0 && totalPages > 1);
    // Centres the points: five pages in a width of 400 start at 155, and the last point ends at
    // 245.
    const int left = int((maskRect_.width - (totalPages - 1) * PER_POINT_W - POINT_SIZE) / 2);
    for (int page = 1; page <= totalPages; ++page) {
        points_.push_back(make<SkinBitmap>());
        select(page, page == currentPage);
        points_.back()->setPosition(left + (page - 1) * PER_POINT_W, maskRect_.bottom() - PER_POINT_W);
        if (showPage_)
            add(points_.back());
    }
}

void PagedScrollBox::select(int page, bool selected) {
    // The current page may lie outside the points, as 0 does before setPages().
    if (page >= 1 && page <= int(points_.size()))
        points_[page - 1]->setBg(selected ? "selectchar_blue" : "selectchar_gray");
}

void PagedScrollBox::addItem(DisplayObject* item, bool preShow) {
    DisplayUtil::addChild(preShow ? preShowContain_ : contain_, item);
    if (preShow)
        DisplayUtil::addChild(contain_, preShowContain_);
}

// On page 5 of 5, LEFT gives 1 in a loop and otherwise 0. Directions other than LEFT count as
// RIGHT, and a single page leads nowhere even in a loop.
int PagedScrollBox::pageTowards(uint32_t direction) const {
    if (totalPage_ < 2)
        return 0;
    if (direction == LEFT)
        return curPage_ < totalPage_ ? curPage_ + 1 : pageLoop_ ? 1 : 0;
    return curPage_ > 1 ? curPage_ - 1 : pageLoop_ ? totalPage_ : 0;
}

void PagedScrollBox::turnTo(int page) {
    if (page == 0)
        return;
    select(curPage_, false);
    select(page, true);
    // Set before the arrows, which are worked out from it, and before the owner is called.
    curPage_ = page;
    updateArrows(pageTowards(RIGHT) != 0, pageTowards(LEFT) != 0);
    pageChangeCallBack(page);
}

void PagedScrollBox::onPress() {
    if (settling_.running())
        settling_.complete(); // a quick finger turns one page after the other
    DragScrollBox::onPress();
}

void PagedScrollBox::onDragMove() {
    const double travel = finger().x - pressX;
    // The page follows for half the view at most, while the threshold below uses the full way.
    contain_->setX(std::clamp(travel, -maskRect_.width / 2, maskRect_.width / 2));
    if (std::abs(travel) >= dragThreshold)
        preShow(travel < 0 ? LEFT : RIGHT);
}

void PagedScrollBox::preShow(uint32_t direction) {
    const int page = pageTowards(direction);
    // One request per direction; when the finger crosses to the other side, the container is
    // emptied and filled for that page.
    if (direction == moveDir_ || page == 0)
        return;
    moveDir_ = direction;
    preShowContain_->removeAll();
    preShowContain_->setX(direction == LEFT ? maskRect_.width : -maskRect_.width);
    preShowCallBack(page);
}

void PagedScrollBox::onDragEnd() {
    onDragMove(); // the finger may have gone on since the last one
    swipe_ = 0;
    DragScrollBox::onDragEnd();
    // The call above has set swipe_ if the way was long enough. Without a page in that direction,
    // the current one slides back to 0.
    const bool turns = swipe_ && pageTowards(swipe_);
    const double target = !turns ? 0 : swipe_ == LEFT ? -maskRect_.width : maskRect_.width;
    Tween::to(contain_, SLIDE).x(target).updated(&Loop::redraw);
    settling_ = Tween::call(SETTLE, {this, &PagedScrollBox::finishSwipe});
}

// The page turns when it has come into view.
void PagedScrollBox::onSwipe(uint32_t direction) {
    if (direction == LEFT || direction == RIGHT)
        swipe_ = direction;
    else
        DragScrollBox::onSwipe(direction);
}

void PagedScrollBox::finishSwipe() {
    // The owner fills the new page while the container is still shifted; setting it to 0 in the
    // same call puts the new page where the preview stood. When no swipe was stored, 0 matches no
    // direction and the page stays.
    DragScrollBox::onSwipe(std::exchange(swipe_, 0));
    Tween::stopAll(contain_);
    contain_->setX(0);
    preShowContain_->removeAll();
    preShowContain_->setX(0);
    // Lets the next drag ask for its page again, even in the same direction.
    moveDir_ = 0;
}
