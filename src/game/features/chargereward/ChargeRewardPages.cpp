/*
 * Moves three pages of cells sideways under a clip, so that a swipe brings a neighbour into the
 * middle. Once the finger is 80 px away, step makes the page on that side coming_ and asks for its
 * items through stepCallBack; setItems then fills it, at once or later. onDragEnd turns the array
 * so that coming_ is in the middle again.
 */
#include "game/features/chargereward/ChargeRewardPages.h"

#include "core/res/ResourceStore.h"
#include "core/utils/DisplayUtil.h"
#include "game/widgets/PrizeCells.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int CELLS = 12, COLUMNS = 4, GAP = 5;
constexpr size_t LEFT_PAGE = 0, MIDDLE = 1, RIGHT_PAGE = 2;
constexpr double CREEP = 300; // px; the pages stay when the finger goes further

} // namespace

ChargeRewardPages::ChargeRewardPages(const std::string& styleName) {
    dragThreshold = 80;
    setStyleName(styleName);
    DisplayUtil::drawHitByRect(this, {0, 0, double(w), double(h)});
    setClip(Rect{0, 0, double(w), double(h)});
    for (Ref<PrizeCells>& page : pages_) {
        page = make<PrizeCells>(CELLS, COLUMNS, GAP);
        add(page);
    }
    coming_ = pages_[MIDDLE];
    placePages();
}

void ChargeRewardPages::placePages() {
    // Gives -w, 0 and w. The cast keeps 0 - 1 from wrapping round in size_t.
    for (size_t i = 0; i < pages_.size(); ++i)
        pages_[i]->setX((double(i) - MIDDLE) * w);
}

void ChargeRewardPages::setItems(const std::vector<Ref<ItemInstanceRecord>>& items) {
    coming_->setItems(items);
}

void ChargeRewardPages::onPress() {
    DragScrollBox::onPress();
    isFilled_ = {};
}

void ChargeRewardPages::onDragMove() {
    const double way = finger().x - pressX;
    if (way != 0 && std::abs(way) < CREEP)
        for (const Ref<PrizeCells>& page : pages_)
            page->setX(page->x() + (way > 0 ? 1 : -1));
    if (way >= dragThreshold)
        step(LEFT_PAGE, -1);
    else if (way <= -double(dragThreshold))
        step(RIGHT_PAGE, 1);
}

void ChargeRewardPages::step(size_t page, int pages) {
    // Further moves past the threshold in the same swipe must not step over more tiers.
    if (std::exchange(isFilled_[page], true))
        return;
    // Set before the call, as the items may reach setItems before stepCallBack returns.
    coming_ = pages_[page];
    stepCallBack(pages);
}

void ChargeRewardPages::onDragEnd() {
    onDragMove(); // the finger may have gone on since the last one
    // When the left page comes in, the last one goes to the front: {a, b, c} becomes {c, a, b},
    // with a in the middle.
    if (coming_ == pages_[LEFT_PAGE])
        std::ranges::rotate(pages_, pages_.end() - 1);
    else if (coming_ == pages_[RIGHT_PAGE])
        std::ranges::rotate(pages_, pages_.begin() + 1);
    placePages();
    DragScrollBox::onDragEnd();
}
