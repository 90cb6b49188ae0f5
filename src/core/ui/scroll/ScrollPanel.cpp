/*
 * Shows a content through a mask and moves it by finger, with one ScrollAxis for each direction
 * doing the arithmetic. A press notes where and when the finger came down and starts the frame
 * handler; moves drag the axes directly, and the end of the drag hands them a speed to coast with.
 * The handler steps the axes in each frame until they rest and the finger has let go, then takes
 * itself off the list. In between, a timer shows the content half a frame further on.
 */
#include "core/ui/scroll/ScrollPanel.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/time/Clock.h"

#include <cmath>

namespace {

constexpr double NEARLY = 10; // less than any line of a text

} // namespace

ScrollPanel::ScrollPanel(DisplayObject& content, double width, double height)
    : content_(&content), vertical_(content, ScrollAxis::VERTICAL), horizontal_(content, ScrollAxis::HORIZONTAL) {
    add(content_);
    add(maskShape_);
    content_->setMask(maskShape_);
    setShowBars(true);
    setViewportSize(width, height);
}

// Runs the work only for directions that are switched on, so the other axis neither moves nor
// keeps the frame handler alive.
template <class Work> void ScrollPanel::eachAxis(const Work& work) {
    if (scrollVertical)
        work(vertical_);
    if (scrollHorizontal)
        work(horizontal_);
}

void ScrollPanel::setViewportSize(double width, double height) {
    DisplayUtil::drawHitByRect(this, {0, 0, width, height});
    DisplayUtil::drawRect(maskShape_, {0, 0, width, height});
    vertical_.setView(width, height);
    horizontal_.setView(width, height);
}

void ScrollPanel::setShowBars(bool show) {
    for (const Ref<Sprite>& bar : {vertical_.bar, horizontal_.bar}) {
        bar->setTakesPointer(false); // it comes up under the finger, which still taps what lies below
        show ? add(bar) : remove(bar);
    }
}

void ScrollPanel::reset() {
    // Both axes go back, even one that is switched off.
    vertical_.scrollTo(0);
    horizontal_.scrollTo(0);
    arrowStatus();
}

void ScrollPanel::scrollToEnd() {
    eachAxis([](ScrollAxis& axis) { axis.scrollTo(axis.end()); });
    arrowStatus();
}

void ScrollPanel::scrollToShow(int right, int bottom) {
    eachAxis([&](ScrollAxis& axis) { axis.scrollToShow({double(right), double(bottom)}); });
    arrowStatus();
}

void ScrollPanel::settle() {
    // The springing back itself happens in step(), which needs the frame handler to run; a panel
    // with nothing to do drops out again after a frame.
    NotificationBus::addToFrameProcessList({this, &ScrollPanel::handleEnterFrame});
}

bool ScrollPanel::wantsToScroll(Point moved) const {
    constexpr double STEEP = 2; // a finger that goes more aslant does not scroll
    const double across = std::abs(moved.x), down = std::abs(moved.y);
    const auto hasMore = [](const ScrollAxis& axis) { return axis.hasMoreBefore() || axis.hasMoreAfter(); };
    // A move of 5 across and 12 down scrolls vertically, as 12 is more than twice 5. With 7 across
    // it does not, and the touch is left to what lies in the panel.
    return (scrollVertical && down > STEEP * across && hasMore(vertical_)) ||
           (scrollHorizontal && across > STEEP * down && hasMore(horizontal_));
}

bool ScrollPanel::isAtEnd() const {
    return !isDragging_ && (!scrollVertical || vertical_.leftAfter() <= NEARLY) &&
           (!scrollHorizontal || horizontal_.leftAfter() <= NEARLY);
}

void ScrollPanel::skip(Point dropped) {
    eachAxis([&](ScrollAxis& axis) { axis.skip(dropped); });
}

// Also refreshes finger_, which the press and drag handlers read afterwards. A coordinate larger
// than the window is ignored and the last good one stays, each direction for itself.
Point ScrollPanel::finger() {
    const Point now = pointer();
    if (std::abs(now.x) <= StageLayers::WIN_WIDTH)
        finger_.x = now.x;
    if (std::abs(now.y) <= StageLayers::WIN_HEIGHT)
        finger_.y = now.y;
    return finger_;
}

double ScrollPanel::passed() const {
    return (Clock::milliseconds() - lastTime_) / Loop::FRAME;
}

Point ScrollPanel::speed() {
    // Less than a frame counts as a whole one, or a tiny time would give a huge speed. 10 units
    // within half a frame are 10 a frame, not 20; within two frames they are 5.
    const double frames = std::max(1.0, passed());
    const Point moved = finger() - lastPos_;
    return {moved.x / frames, moved.y / frames};
}

void ScrollPanel::onPress() {
    if (ResourceStore::DEBUG_STATE)
        DebugLogConsole::info("----------"); // parts the touches in the log
    MouseDispatcher::setDragFocus(this);
    PopupMenu::hide(); // as a press on the window does, which hears nothing of this one
    lastPos_ = finger();
    lastTime_ = Clock::milliseconds();
    diffOffset_ = {};
    hasStopped_ = false;
    // The |= evaluates press() for every axis in use, even when the first was fast. That matters,
    // as press() also stops the axis and notes where the drag starts.
    eachAxis([&](ScrollAxis& axis) { hasStopped_ |= axis.press(finger_); });
    settle();
}

void ScrollPanel::onDragMove() {
    finger();
    // Once set, this stays true until the drag ends, so a finger that comes back to its start goes
    // on scrolling. One axis beyond the distance is enough to drag both.
    eachAxis([&](ScrollAxis& axis) { isDragging_ |= std::abs(axis.travel(finger_)) > dragStartDistance; });
    if (isDragging_)
        eachAxis([&](ScrollAxis& axis) { axis.drag(finger_); });
    scrolled();
}

// A flick gets faster up to its end, which mostly lies between two frames: the faster of both counts.
void ScrollPanel::onDragEnd() {
    const Point last = diffOffset_;
    const Point now = speed();
    // Chosen for each direction by size, keeping the sign: -9 now beats 6 in the last frame.
    const Point fastest{std::abs(now.x) > std::abs(last.x) ? now.x : last.x,
                        std::abs(now.y) > std::abs(last.y) ? now.y : last.y};
    bool isTap = !isDragging_ && !hasStopped_;
    eachAxis([&](ScrollAxis& axis) {
        // A short flick may end before dragStartDistance is reached. It still coasts if it went
        // further than a trembling finger does.
        if (isDragging_ || std::abs(axis.travel(finger_)) > MouseDispatcher::TREMBLE)
            axis.release(fastest, std::min(1.0, passed()));
        isTap &= !axis.isCoasting();
    });
    isDragging_ = false;
    if (!isTap)
        MouseDispatcher::lastFcousObj = this; // no tap follows, however quick the drag was
}

void ScrollPanel::handleEnterFrame() {
    // Must come before the next two lines: speed() measures from the old lastPos_ and lastTime_,
    // and refreshes finger_ on the way.
    diffOffset_ = speed();
    lastPos_ = finger_;
    lastTime_ = Clock::milliseconds();
    // While this panel has the focus the handler goes on even if nothing moves, since it measures
    // the finger's speed.
    bool isAtRest = MouseDispatcher::fcousObj != this;
    eachAxis([&](ScrollAxis& axis) {
        axis.step(isDragging_);
        isAtRest &= axis.isAtRest();
    });
    if (isAtRest)
        NotificationBus::removeFromFrameProcessList({this, &ScrollPanel::handleEnterFrame});
    else
        halfway_.start(); // also while the finger drags, as it may let go before
    arrowStatus();
}

// The content coasts on as smoothly as it has followed the finger.
void ScrollPanel::betweenFrames() {
    // A dragged content is already moved by onDragMove().
    if (isDragging_)
        return;
    eachAxis([](ScrollAxis& axis) { axis.halfStep(); });
    scrolled();
    Loop::redraw();
}

void ScrollPanel::arrowStatus() {
    eachAxis([&](ScrollAxis& axis) { updateArrows(axis.hasMoreBefore(), axis.hasMoreAfter()); });
    scrolled();
}
