/*
 * Runs the countdown to the time reward and keeps the HUD button and the reward window in step
 * with it. setRewardInfo stores the items and starts a frame callback, which counts seconds down
 * until setCanClaim(true) ends it. onRewardGot takes the button off the HUD, until the next reward
 * info.
 */
#include "game/features/timereward/TimeRewardController.h"

#include "core/config/QualityColors.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/utils/StringUtil.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/timereward/TimeAwardPanel.h"
#include "game/features/timereward/TimeAwardTopButton.h"
#include "game/features/timereward/TimeRewardMessages.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr int STEP = 1000;

} // namespace

TimeRewardController::TimeRewardController() : button_(make<TimeAwardTopButton>()) {}

void TimeRewardController::getAward() {
    TimeRewardMessages::CG_GET_TIMEREWARD();
}

void TimeRewardController::setRewardInfo(int dueTime, const std::vector<Ref<ItemInstanceRecord>>& items) {
    views().timeAward.close();
    if (items.empty())
        return;
    DebugLogConsole::error("items of the time reward:", int(items.size()));
    awards = items;
    if (!std::exchange(isShown_, true))
        showButton(ResourceStore::getLang("timeAward_boundsBtn"), QualityColors::GREEN);
    // Due at 1000 with the server at 940 leaves 60 seconds. One second or less, or a time already
    // past, can be claimed at once, without a countdown.
    secondsLeft_ = int64_t(dueTime) - ServerClock::getServerNowSec();
    if (secondsLeft_ > 1)
        NotificationBus::addToFrameProcessList({this, &TimeRewardController::frameTick});
    setCanClaim(secondsLeft_ <= 1);
}

void TimeRewardController::frameTick(int clock) {
    // Frames come more often than seconds, so the others are skipped here.
    if (clock - lastStep_ <= STEP)
        return;
    lastStep_ = clock;
    // Zero is still shown for one step: from 2 the steps show 1, then 0, and the third makes the
    // reward claimable.
    if (secondsLeft_ <= 0)
        return setCanClaim(true);
    --secondsLeft_;
    // The text must be ready before setCanClaim, which makes the open window read it.
    countdownText = StringUtil::secondToString2(double(secondsLeft_) * 1000);
    showButton(countdownText, QualityColors::RED);
    setCanClaim(false);
}

void TimeRewardController::setCanClaim(bool can) {
    // Set before the window is told, since its updateButton reads this field.
    canClaim = can;
    if (can) {
        NotificationBus::removeFromFrameProcessList({this, &TimeRewardController::frameTick});
        showButton(ResourceStore::getLang("timeAward_boundsBtn"), QualityColors::GREEN);
    }
    button_->showGlow(can);
    views().timeAward.tell(&TimeAwardPanel::updateButton);
}

void TimeRewardController::showButton(const std::string& caption, uint32_t colour) {
    button_->setCaption(caption, colour);
    views().mainHud().rightStack().push(button_);
}

void TimeRewardController::onRewardGot() {
    views().timeAward.close();
    NotificationBus::removeFromFrameProcessList({this, &TimeRewardController::frameTick});
    views().mainHud().rightStack().pop(button_);
    button_->showGlow(false);
    isShown_ = false;
}
