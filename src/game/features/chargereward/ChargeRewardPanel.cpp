/*
 * Shows one tier at a time and joins the window to the controller, which holds the tiers. A swipe
 * reaches step: a known tier is shown at once, while for an unknown one the items are emptied and
 * the server is asked. The controller stores the answer and calls onTierInfo, and showTier fills
 * the window.
 */
#include "game/features/chargereward/ChargeRewardPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/chargereward/ChargeRewardController.h"
#include "game/features/chargereward/ChargeRewardMessages.h"
#include "game/features/chargereward/ChargeRewardWindow.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/vip/VipPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

ChargeRewardController& rewards() {
    return controllers().prechargeAward();
}

int myCharge() {
    return controllers().playerProps().playerPropMap[GamePropertyKeys::RECHARGE_CHANGE].toInt();
}

} // namespace

ChargeRewardPanel::ChargeRewardPanel() : window_(own<ChargeRewardWindow>()) {
    window_->claimCallBack = {this, &ChargeRewardPanel::claim};
    window_->chargeCallBack = [] { views().recharge().show(); };
    window_->stepCallBack = {this, &ChargeRewardPanel::step};
}

void ChargeRewardPanel::onShow() {
    rewards().removeEffect();
    heard.add(NotificationIds::PROP_CHANGE, {this, &ChargeRewardPanel::showCharge});
    // If the tier to claim is not known yet, the one shown last is taken; if there is none either,
    // showTier does nothing.
    showTier(rewards().tiers.contains(rewards().claimPage) ? rewards().claimPage : shownPage_);
    window_->play();
}

void ChargeRewardPanel::onClose() {
    window_->stop();
}

void ChargeRewardPanel::onTierInfo(int page) {
    if (isOpen())
        showTier(page);
}

void ChargeRewardPanel::step(int pages) {
    // A step of 1 on tier 5 of 5 stays at 5. The max comes last, so a pageCount of 0 still gives
    // page 1.
    curPage_ = std::max(std::min(curPage_ + pages, rewards().pageCount), 1);
    if (rewards().tiers.contains(curPage_))
        return showTier(curPage_);
    window_->awaitItems();
    ChargeRewardMessages::CG_CALL_CHARGE_REWARD(curPage_);
}

void ChargeRewardPanel::showTier(int page) {
    const auto tier = rewards().tiers.find(page);
    if (tier == rewards().tiers.end())
        return;
    curPage_ = shownPage_ = page;
    const int next = rewards().claimPage;
    // Example with tier 3 next: tier 2 is claimed, tier 3 can be claimed if the payments reach its
    // need, and tier 4 counts as not reached however much was paid.
    const ChargeRewardWindow::State state = page < next ? ChargeRewardWindow::CLAIMED
                                            : page == next && myCharge() >= tier->second.need
                                                ? ChargeRewardWindow::CLAIMABLE
                                                : ChargeRewardWindow::NOT_REACHED;
    window_->refreshView(tier->second, rewards().pageCount, state);
    window_->setMyCharge(myCharge());
}

void ChargeRewardPanel::showCharge() {
    if (controllers().playerProps().hasChanged(GamePropertyKeys::RECHARGE_CHANGE))
        window_->setMyCharge(myCharge());
}

void ChargeRewardPanel::claim() {
    // Not curPage_, which may already be a tier that the window does not show yet.
    ChargeRewardMessages::CG_GET_CHARGE_REWARD(shownPage_);
}
