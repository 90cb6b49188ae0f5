/*
 * Plays a short stamp: a mark shrinks from three times its size to normal while it becomes opaque,
 * rests and vanishes after 0.7 seconds in all.
 */
#include "game/features/debate/DebateAnswerStamp.h"

#include "core/ui/img/SkinBitmap.h"

namespace {

constexpr double FALL = 0.5; // seconds
constexpr double REST = 0.2;
constexpr double FIRST_SCALE = 3;
constexpr double FIRST_ALPHA = 0.5;

} // namespace

DebateAnswerStamp::DebateAnswerStamp() : mark_(make<SkinBitmap>()) {
    setStyleName("DebateMapUI_DebateAnswerEffect");
    setTakesPointer(false);
    add(mark_);
    setVisible(false);
}

void DebateAnswerStamp::start(bool right) {
    running_.stop();
    mark_->setBg(right ? "debate_right" : "debate_wrong");
    // Set after the picture, whose size may differ. A mark of 80 by 60 goes to -40, -30.
    mark_->setPosition(-mark_->width() / 2, -mark_->height() / 2);
    setScale(FIRST_SCALE);
    setAlpha(FIRST_ALPHA);
    setVisible(true);
    running_ = Tween::sequence(
        {Tween::to(this, FALL).scale(1).alpha(1), Tween::call(REST, {this, &DebateAnswerStamp::clear})});
}

void DebateAnswerStamp::clear() {
    running_.stop();
    setVisible(false);
}
