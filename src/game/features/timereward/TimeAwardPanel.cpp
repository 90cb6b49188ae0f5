/*
 * Fills the reward window from the time reward controller when it is shown, and passes taps on the
 * button to that controller.
 */
#include "game/features/timereward/TimeAwardPanel.h"

#include "core/res/ResourceStore.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/timereward/TimeAwardPopup.h"
#include "game/features/timereward/TimeRewardController.h"
#include "game/frame/ControllerRegistry.h"

TimeAwardPanel::TimeAwardPanel() : popup_(own<TimeAwardPopup>()) {
    popup_->awardCallBack = &TimeRewardController::getAward;
}

void TimeAwardPanel::onShow() {
    popup_->setAwards(controllers().timeReward().awards);
    updateButton();
    ScreenAlign::alginScreenCenter(popup_);
}

void TimeAwardPanel::updateButton() {
    if (!isOpen())
        return;
    const TimeRewardController& reward = controllers().timeReward();
    // Until a first second has been counted down the text is empty, and the popup then keeps the
    // words it has.
    popup_->updateButton(!reward.canClaim,
                         reward.canClaim ? ResourceStore::getLang("timeAward_boundsBtn") : reward.countdownText);
}
