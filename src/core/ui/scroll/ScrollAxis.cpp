#include "core/ui/scroll/ScrollAxis.h"

#include "runtime/display/Stage.h"

#include <cmath>

namespace {

constexpr double FRICTION = 0.95; // what is left of the speed after a frame
constexpr double SPRING = 0.2;    // the part of the way back that a frame takes
constexpr double FAST = 4;        // units a frame; who touches the content then wants to stop it
constexpr double SLOWEST = 1;     // units a frame; below it all motion ends
constexpr double BAR_WIDTH = 6;
constexpr double BAR_ROOM = 10;      // from the bar's edge to that of the view
constexpr double FADE_DRAGGED = 0.1; // of the bar's opacity in each frame
constexpr double FADE = 0.15;

} // namespace

void ScrollAxis::setView(double width, double height) {
    view_ = along({width, height});
    if (direction_ == VERTICAL)
        bar->setX(width - BAR_ROOM);
    else
        bar->setY(height - BAR_ROOM);
}

// The owner may have placed the content, too.
double ScrollAxis::position() const {
    const double now = along(content_.position());
    return now == shown_ ? position_ : now;
}

void ScrollAxis::setPosition(double position) {
    position_ = position;
    show(position);
}

// On whole pixels: elsewhere labels and edges would tremble against each other while the content comes to rest.
void ScrollAxis::show(double position) {
    const double pixels = content_.stage() ? content_.stage()->pixelsPerUnit() : 1;
    shown_ = std::round(position * pixels) / pixels;
    if (direction_ == VERTICAL)
        content_.setY(shown_);
    else
        content_.setX(shown_);
}

double ScrollAxis::length() const {
    const Rect& bounds = content_.contentBounds();
    return std::max(0.0,
                    direction_ == VERTICAL ? bounds.bottom() * content_.scaleY() : bounds.right() * content_.scaleX());
}

void ScrollAxis::scrollTo(double position) {
    inertia_ = 0;
    setPosition(position);
}

void ScrollAxis::scrollToShow(Point corner) {
    scrollTo(std::min(0.0, view_ - along(corner)));
}

void ScrollAxis::skip(Point dropped) {
    const double now = position();
    const double moved = std::min(along(dropped), -now); // the beginning itself may have been seen
    if (moved <= 0)
        return;
    firstPanelPos_ += moved;
    setPosition(now + moved);
}

double ScrollAxis::end() const {
    return std::min(0.0, view_ - length());
}

bool ScrollAxis::press(Point finger) {
    firstPos_ = along(finger);
    firstPanelPos_ = position_ = shown_ = along(content_.position());
    drawBar();
    return std::abs(std::exchange(inertia_, 0)) > FAST;
}

double ScrollAxis::travel(Point finger) const {
    return along(finger) - firstPos_;
}

void ScrollAxis::drag(Point finger) {
    const double wanted = firstPanelPos_ + travel(finger);
    const double nearest = std::clamp(wanted, end(), 0.0);
    const double beyond = wanted - nearest;
    setPosition(nearest + std::copysign(std::sqrt(std::abs(beyond)), beyond));
}

// The next frame only adds what is left of its way: the finger has gone the first part of it.
void ScrollAxis::release(Point speed, double passed) {
    inertia_ = along(speed);
    if (position() <= 0 && position() >= end())
        position_ = std::clamp(position() - inertia_ * passed, end(), 0.0);
}

void ScrollAxis::step(bool dragged) {
    if (dragged)
        return showBar(FADE_DRAGGED);
    if (const double nearest = std::clamp(position(), end(), 0.0); nearest != position())
        springTo(nearest);
    if (isCoasting()) {
        setPosition(position() + inertia_);
        inertia_ *= FRICTION;
    } else {
        inertia_ = 0;
    }
    showBar(inertia_ != 0 ? FADE : -FADE);
}

void ScrollAxis::halfStep() {
    const double beyond = position() - std::clamp(position(), end(), 0.0);
    if (beyond != 0 || isCoasting())
        show(position() + (beyond != 0 ? -beyond * SPRING : inertia_) / 2);
}

void ScrollAxis::springTo(double target) {
    inertia_ = 0;
    const double left = (position() - target) * (1 - SPRING);
    setPosition(std::abs(left) < SLOWEST ? target : target + left);
}

bool ScrollAxis::isCoasting() const {
    return std::abs(inertia_) > SLOWEST;
}

bool ScrollAxis::isAtRest() const {
    return inertia_ == 0 && bar->alpha() == 0 && position() <= 0 && position() >= end();
}

void ScrollAxis::drawBar() {
    const double size = std::floor(isLonger() ? view_ * view_ / length() : view_);
    const Rect box = direction_ == VERTICAL ? Rect{2, 0, BAR_WIDTH, size} : Rect{0, 2, size, BAR_WIDTH};
    bar->drawing().clear().gradient(box, -90, {0x393939, 0xA8A8A8}, {1, 1}, {0, 1}).roundRect(box, BAR_WIDTH / 2);
}

void ScrollAxis::showBar(double change) {
    bar->setAlpha(std::clamp(bar->alpha() + change, 0.0, 1.0));
    if (change < 0)
        return;
    const double place = isLonger() ? view_ * std::clamp(-position() / length(), 0.0, 1 - view_ / length()) : 0;
    if (direction_ == VERTICAL)
        bar->setY(place);
    else
        bar->setX(place);
}
