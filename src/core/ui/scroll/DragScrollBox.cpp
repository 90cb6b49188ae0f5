/*
 * Turns a press, its moves and its release into steps and swipes for subclasses. onPress() notes
 * where the finger came down, onDragMove() reports whole-pixel steps, and onDragEnd() compares the
 * release with the press on each enabled axis. What is long enough goes through onSwipe() to the
 * method for its direction.
 */
#include "core/ui/scroll/DragScrollBox.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "runtime/display/Stage.h"

#include <cmath>

Point DragScrollBox::finger() {
    return StageLayers::stage->pointerPosition();
}

void DragScrollBox::onPress() {
    MouseDispatcher::setDragFocus(this);
    PopupMenu::hide();
    pressX = tlastX_ = int(finger().x);
    pressY = tlastY_ = int(finger().y);
}

void DragScrollBox::onDragMove() {
    // Whole steps between whole places: cut off one by one, they would fall behind a slow finger.
    const int x = int(finger().x);
    const int y = int(finger().y);
    onDragStepX(x - std::exchange(tlastX_, x));
    onDragStepY(y - std::exchange(tlastY_, y));
}

void DragScrollBox::onDragEnd() {
    // A swipe handler may let go of the box, and the second check still needs it.
    const Ref<DragScrollBox> keep = this;
    const Point now = finger();
    if (isHorizontal)
        checkDrag(pressX, now.x, dragDistanceX, LEFT, RIGHT);
    if (isVerticalSwipe)
        checkDrag(pressY, now.y, dragDistanceY, UP, DOWN);
}

void DragScrollBox::checkDrag(int pressed, double now, int& distance, uint32_t forward, uint32_t back) {
    // Positive means left or up: pressed at 300 and released at 240 gives a distance of 60 and
    // LEFT. The test for 0 matters when dragThreshold is 0.
    const double travel = pressed - now;
    if (std::abs(travel) < dragThreshold || travel == 0)
        return;
    MouseDispatcher::lastFcousObj = this; // no tap follows, however quick it was
    distance = int(travel);
    onSwipe(travel > 0 ? forward : back);
}

void DragScrollBox::onSwipe(uint32_t direction) {
    switch (direction) {
    case LEFT:
        return onSwipeLeft();
    case RIGHT:
        return onSwipeRight();
    case UP:
        return onSwipeUp();
    case DOWN:
        return onSwipeDown();
    }
}

void DragScrollBox::setShowArrows(bool show, double distance) {
    // Arrows that already show are kept as they are, so a new distance needs them switched off
    // first.
    if (show == showArrows())
        return;
    if (!show)
        return arrows_.reset();
    const Point size{width(), height()}; // measured without the arrows
    arrows_ = std::make_unique<ScrollArrows>(*this, true);
    arrows_->place(size.x, size.y, distance);
}

void DragScrollBox::updateArrows(bool back, bool forward) {
    if (arrows_)
        arrows_->update(back, forward);
}
