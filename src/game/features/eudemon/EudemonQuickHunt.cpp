/*
 * Splits a quick hunt into requests and sends each one only after the answer to the last. next_
 * holds either the limit on waiting for an answer or the pause before the next request, never
 * both. Costs add up until finish() reports them.
 */
#include "game/features/eudemon/EudemonQuickHunt.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "game/features/eudemon/EudemonMessages.h"

#include <algorithm>

namespace {

constexpr double PAUSE = 0.1; // seconds between two requests

} // namespace

void EudemonQuickHunt::start(int times, int most) {
    if (isRunning_)
        return showWaiting();
    if (times < 1 || most < 1)
        return;
    isRunning_ = true;
    left_ = times;
    most_ = most;
    next();
}

void EudemonQuickHunt::showWaiting() {
    notice_ = AlertDialog::waittingTxt(ResourceStore::getLang("EudemonQuickYouliUI_waitTip"));
}

void EudemonQuickHunt::next() {
    if (left_ <= 0)
        return finish();
    EudemonMessages::CG_EUDEMON_QUICK_HUNT(std::min(left_, most_));
    // May fall below zero, which next() takes as done: 25 hunts, at most 10 at once, go as 10, 10
    // and 5, leaving -5.
    left_ -= most_;
    showWaiting();
    next_ = Tween::call(MOST_SECONDS, {this, &EudemonQuickHunt::finish});
}

void EudemonQuickHunt::onResult(bool goesOn, int coins, int times) {
    if (!isRunning_)
        return;
    next_.stop();
    coins_ += coins;
    hunts_ += times;
    if (!goesOn)
        return finish();
    next_ = Tween::call(PAUSE, {this, &EudemonQuickHunt::next});
}

void EudemonQuickHunt::finish() {
    // Copied first, because clear() sets both sums to zero.
    const int coins = coins_, hunts = hunts_;
    clear();
    if (coins != 0 && hunts != 0)
        AlertDialog::confirm(ResourceStore::getLang("EudemonQuickYouliUI_cost", {coins, hunts}));
}

void EudemonQuickHunt::clear() {
    next_.stop();
    AlertDialog::close(notice_);
    isRunning_ = false;
    coins_ = hunts_ = 0;
}
