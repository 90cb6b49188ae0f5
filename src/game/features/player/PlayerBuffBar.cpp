/*
 * Lays the buffs out as a row of pooled icons on a background, with the arrow button at its right
 * end, and slides the whole bar in and out. showBuffs rebuilds everything from the list it gets
 * and leaves the bar put away; toggleShow flips isShowing_, changes the arrow and starts the
 * slide. rowWidth_ links the two, since homeX derives the hidden position from it.
 */
#include "game/features/player/PlayerBuffBar.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/TapVeil.h"
#include "game/features/player/PlayerBuffIcon.h"
#include "runtime/time/Tween.h"

namespace {

constexpr int Y = 60;
constexpr int OFFSET = 35; // so much of the row can be seen while it is away
constexpr int ROW_HEIGHT = 66;
constexpr int ICON_STEP = 50;
constexpr int ICON_Y = 11;
constexpr int ARROW_Y = 10;
constexpr double SLIDE = 0.2; // seconds

constexpr const char* ARROW_OUT = "main_arrowUp"; // towards the middle of the screen
constexpr const char* ARROW_BACK = "main_arrowUp2";

} // namespace

PlayerBuffBar::PlayerBuffBar() : menuBtn_(make<Button>("", ARROW_OUT, ARROW_OUT)) {
    setY(Y);
    menuBtn_->setY(ARROW_Y);
    menuBtn_->clickCallBack = {this, &PlayerBuffBar::toggleShow};
    buffView_->add(menuBtn_);
}

// Two buffs make a row of 2 * 50 + 35 = 135, so the bar rests at 35 - 135 = -100 and its last 35
// units stay in sight.
double PlayerBuffBar::homeX() const {
    return OFFSET - rowWidth_;
}

void PlayerBuffBar::clear() {
    // icons_ is emptied by the exchange before the first icon goes back to the pool, so the bar
    // keeps no reference to an icon that may soon serve elsewhere.
    for (const Ref<PlayerBuffIcon>& icon : std::exchange(icons_, {}))
        icon->release();
    buffView_->removeFromParent();
    isShowing_ = false;
    menuBtn_->setStyle(ARROW_OUT, ARROW_OUT);
    // A slide still under way would otherwise go on moving the bar after showBuffs has set its new
    // place.
    Tween::stopAll(this);
}

void PlayerBuffBar::showBuffs(const std::vector<Ref<BuffRecord>>& buffs) {
    // Has to be asked before clear(), which takes the row with its button off the display.
    if (MouseDispatcher::isInReach(*menuBtn_)) // a finger may be on its way there
        TapVeil::cover(*buffView_);
    clear();
    if (buffs.empty())
        return;
    for (const Ref<BuffRecord>& buff : buffs) {
        const Ref<PlayerBuffIcon> icon = PlayerBuffIcon::getbuff();
        icon->setData(buff);
        // The size before push_back is the index of this icon: the first stands at 0, the third at
        // 100.
        icon->setPosition(double(icons_.size()) * ICON_STEP, ICON_Y);
        buffView_->add(icon);
        icons_.push_back(icon);
    }
    rowWidth_ = int(buffs.size()) * ICON_STEP + OFFSET;
    SkinResources::drawByScaleBitmap("main_buffBg", buffView_->drawing(), rowWidth_, ROW_HEIGHT);
    menuBtn_->setX(rowWidth_ - OFFSET);
    add(buffView_);
    setX(homeX());
}

void PlayerBuffBar::show() {
    if (!isShowing_)
        toggleShow();
}

void PlayerBuffBar::toggleShow() {
    isShowing_ = !isShowing_;
    const char* arrow = isShowing_ ? ARROW_BACK : ARROW_OUT;
    menuBtn_->setStyle(arrow, arrow);
    Tween::to(this, SLIDE).x(isShowing_ ? 0 : homeX());
}
