/*
 * Keeps the two hours of the guild boss until the window is shown, then hands them to the view. A
 * confirmed choice is sent only if it has exactly two hours, and the window then closes without
 * waiting for an answer.
 */
#include "game/features/guildactivities/GuildBossTimePanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/guildactivities/GuildBossTimeSettingView.h"

namespace {

constexpr int THIS_WEEK = 1;

} // namespace

GuildBossTimePanel::GuildBossTimePanel() : window_(own<GuildBossTimeSettingView>()) {
    window_->confirmCallBack = {this, &GuildBossTimePanel::confirm};
}

void GuildBossTimePanel::setBossTimes(int firstSlot, int secondSlot, int weekFlag, bool isChair) {
    firstSlot_ = firstSlot;
    secondSlot_ = secondSlot;
    isThisWeek_ = weekFlag == THIS_WEEK;
    isChair_ = isChair;
}

void GuildBossTimePanel::onShow() {
    // The stored hours reach the view only here, so setBossTimes has to come before the window is
    // shown.
    window_->setBossTimes(firstSlot_, secondSlot_, isThisWeek_, isChair_);
}

void GuildBossTimePanel::confirm() {
    const std::vector<int> chosen = window_->chosenSlots();
    if (chosen.size() != GuildBossTimeSettingView::MOST)
        return FloatingNotice::showFailTip(ResourceStore::getLang("guildbossset_selecterror"));
    // The slots come in the order of the view's options, not of the taps: ticking 8 and then 3
    // sends 3, 8.
    GuildMessages::CG_GUILD_BOSS_SETTING(chosen[0], chosen[1]);
    close();
}
