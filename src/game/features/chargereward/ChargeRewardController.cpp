/*
 * Keeps what the server tells of the reward tiers and shows the HUD button that leads to them.
 * onTierInfo stores a tier before it tells the panel, because the panel reads the tiers and
 * pageCount from here. The button comes with the first tier and goes with closeReward or clear.
 */
#include "game/features/chargereward/ChargeRewardController.h"

#include "core/res/ResourceStore.h"
#include "game/features/chargereward/ChargeRewardPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/hud/TopFunctionButton.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/frame/ViewManager.h"

ChargeRewardController::ChargeRewardController() : icon_(make<TopFunctionButton>()) {}

void ChargeRewardController::onTierInfo(int count, const ChargeRewardTier& tier) {
    tiers[tier.page] = tier;
    pageCount = count;
    // The first tier becomes the one to claim and brings the button; later ones leave claimPage
    // alone and do not push the button again.
    if (claimPage == 0) {
        claimPage = tier.page;
        const Ref<TopFunctionButtonData> data =
            make<TopFunctionButtonData>(TopFunctionIds::PRECHARGE_AWARD, TopFunctionIds::IMG_PRECHARGE_AWARD,
                                        ResourceStore::getLang("prechargeaward_tips"));
        data->rightOpen = data->shown = data->highlight = true;
        icon_->setData(data);
        views().mainHud().rightStack().push(icon_);
    }
    views().chargeReward.tell(&ChargeRewardPanel::onTierInfo, tier.page);
}

void ChargeRewardController::tierClaimed(int page) {
    claimPage = std::min(page + 1, pageCount);
}

void ChargeRewardController::closeReward() {
    views().chargeReward.close();
    hideIcon();
}

void ChargeRewardController::removeEffect() {
    icon_->stopGlow();
}

void ChargeRewardController::hideIcon() {
    icon_->stopGlow();
    views().mainHud().rightStack().pop(icon_);
}

void ChargeRewardController::clear() {
    hideIcon();
    tiers.clear();
    // With claimPage at 0 again, the next tier brings the button back.
    pageCount = claimPage = 0;
}
