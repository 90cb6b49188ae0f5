/*
 * Drifts a text by 100 while it fades out; a new move stops the running one.
 */
#include "core/ui/txt/FadeDriftText.h"

namespace {

constexpr double WAY = 100;

} // namespace

void FadeDriftText::move(int seconds, int direction) {
    tween_.stop();
    setAlpha(1);
    tween_ = Tween::to(this, seconds);
    tween_.y(y() + (direction == UP ? -WAY : WAY)).alpha(0).done({this, [this] { doneCallBack(); }});
}
