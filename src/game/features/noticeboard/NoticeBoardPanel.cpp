/*
 * Merges what the server reports into rewards_ and days_, also while the board is closed, and
 * copies both into the window through fill when it is open. What can be taken goes through light,
 * which makes the HUD button glow and gives openByItself its chance. A claim changes nothing on
 * the board by itself: the answer comes back as a new list or status, and that is also when the
 * tip about the reward appears.
 */
#include "game/features/noticeboard/NoticeBoardPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/noticeboard/ActivityBonusController.h"
#include "game/features/noticeboard/ActivityBonusMessages.h"
#include "game/features/noticeboard/NoticeBoardView.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

using States = NoticeBoardStates;

int loginBonusTimes() {
    return controllers().dailyCounter().times(DailyCounterTypes::LOGINBONUS);
}

void tellOfReward(const std::string& name) {
    FloatingNotice::showImportantTip(ResourceStore::getLang("GetedAwardTip", {name}));
}

void showLight(bool on) {
    MainHudView& hud = views().mainHud();
    hud.setTopFuncHighlight(TopFunctionIds::ACTIVITY_BOUNDS, on);
    hud.setTopFuncDesc(TopFunctionIds::ACTIVITY_BOUNDS,
                       ResourceStore::getLang(on ? "topActiveBound_tip_getAward" : "topActiveBound_tip_null"));
}

} // namespace

void NoticeBoardPanel::makeWindow() {
    window_ = own<NoticeBoardView>();
    window_->tabCallBack = {this, &NoticeBoardPanel::onTab};
    window_->claimCallBack = {this, &NoticeBoardPanel::claim};
    // The days may have come before there was a window; setUpLoginTab then only stored its result,
    // which is applied here.
    window_->setLoginTab(hasLoginTab_);
}

void NoticeBoardPanel::onShow() {
    controllers().activityBonus().setRequestTimer(true);
    window_->showTab(openTabIndex_);
    fill();
}

void NoticeBoardPanel::onClose() {
    controllers().activityBonus().setRequestTimer(false);
}

void NoticeBoardPanel::onTab() {
    if (isOpen() && window_->currentTab() == NoticeBoardView::ACTIVITY_TAB)
        controllers().activityBonus().queryActivityBonus();
}

void NoticeBoardPanel::fill() {
    if (!isOpen())
        return;
    window_->setActivities(rewards_);
    window_->setDays(days_, loginBonusTimes());
}

void NoticeBoardPanel::claim(int type, int bonusId) {
    // Only days are remembered. Their answer is a list in which GETED does not tell a day taken
    // just now from an earlier one, whereas updateStatus names the reward that has changed.
    if (type == NoticeBoardTypes::LOGIN)
        claimedDays_.insert(bonusId);
    ActivityBonusMessages::CG_GET_BONUS(type, bonusId);
}

// ---- The days

void NoticeBoardPanel::setLoginBonusList(const std::vector<Ref<NoticeBoardEntryRecord>>& days) {
    // This comes before light below, which depends on the autoOpenPending_ set here. Later lists
    // leave the tab alone, so the page stays when the last reward is taken.
    if (std::exchange(firstLoginList_, false))
        setUpLoginTab(days);
    tellOfDays(days);
    // The new list sets the order and replaces records of the same id: with days 1, 2, 3 known, a
    // list of 3, 1 gives 3, 1, 2.
    std::vector<Ref<NoticeBoardEntryRecord>> all = days;
    for (const Ref<NoticeBoardEntryRecord>& known : days_) // days that the server does not mention go to the end
        if (std::ranges::find(days, known->bonusId, &NoticeBoardEntryRecord::bonusId) == days.end())
            all.push_back(known);
    days_ = all;

    if (std::ranges::any_of(days, [times = loginBonusTimes()](const auto& day) { return day->isClaimable(times); })) {
        light(NoticeBoardView::LOGIN_TAB);
        openTabIndex_ = NoticeBoardView::LOGIN_TAB;
        if (isOpen())
            window_->showTab(openTabIndex_);
    } else {
        unlight(NoticeBoardView::LOGIN_TAB);
    }
    fill();
}

// A player who has had the rewards of all days needs no page for them.
void NoticeBoardPanel::setUpLoginTab(const std::vector<Ref<NoticeBoardEntryRecord>>& days) {
    const auto isStatus = [](int status) { return [status](const auto& day) { return day->status == status; }; };
    // A list of activities with nothing to take may have cancelled the opening before; a day to
    // take brings it back.
    if (std::ranges::any_of(days, isStatus(States::GETING)))
        autoOpenPending_ = true;
    // all_of is true for an empty list, so no days means no tab.
    hasLoginTab_ = !std::ranges::all_of(days, isStatus(States::GETED));
    if (window_)
        window_->setLoginTab(hasLoginTab_);
}

void NoticeBoardPanel::tellOfDays(const std::vector<Ref<NoticeBoardEntryRecord>>& days) {
    // erase returns how many ids it removed, so a claim gives one tip, and days taken earlier stay
    // silent. The status is tested first, which keeps the id until the answer comes.
    for (const Ref<NoticeBoardEntryRecord>& day : days)
        if (day->status == States::GETED && claimedDays_.erase(day->bonusId))
            tellOfReward(day->name);
}

// ---- Activities and events

void NoticeBoardPanel::setBoardActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards) {
    // This stands before the return because an empty list counts too: any_of is false for it, and
    // the board gives up opening by itself.
    autoOpenPending_ = autoOpenPending_ && std::ranges::any_of(rewards, &NoticeBoardActivityRecord::isClaimable);
    if (rewards.empty())
        return;
    std::erase_if(rewards_, [&](const Ref<NoticeBoardActivityRecord>& known) {
        return known->type == NoticeBoardTypes::EVENT || std::ranges::any_of(rewards, [&](const auto& reward) {
                   return reward->type == known->type && reward->bonusId == known->bonusId;
               });
    });
    // Backwards, because insert puts what can be taken in front: of A and B, first B goes to the
    // front and then A, so A stays above B.
    for (auto reward = rewards.rbegin(); reward != rewards.rend(); ++reward)
        insert(*reward);
    if (!litTabs_.contains(NoticeBoardView::ACTIVITY_TAB) &&
        std::ranges::any_of(rewards_, &NoticeBoardActivityRecord::isClaimable)) {
        light(NoticeBoardView::ACTIVITY_TAB);
        openTabIndex_ = NoticeBoardView::ACTIVITY_TAB;
    }
    fill();
}

void NoticeBoardPanel::insert(const Ref<NoticeBoardActivityRecord>& reward) {
    rewards_.insert(reward->isClaimable() ? rewards_.begin() : rewards_.end(), reward);
}

void NoticeBoardPanel::addActivity(const Ref<NoticeBoardActivityRecord>& reward) {
    if (std::ranges::any_of(rewards_, [&](const auto& known) {
            return known->type == reward->type && known->bonusId == reward->bonusId;
        }))
        return;
    insert(reward);
    if (reward->isClaimable()) {
        light(NoticeBoardView::ACTIVITY_TAB);
        openTabIndex_ = NoticeBoardView::ACTIVITY_TAB;
    }
    fill();
}

void NoticeBoardPanel::updateStatus(int bonusId, int status, int type) {
    for (const Ref<NoticeBoardActivityRecord>& reward : rewards_) {
        if (reward->bonusId != bonusId || reward->type != type)
            continue;
        reward->status = status;
        if (status == States::GETED)
            tellOfReward(reward->name);
    }
    if (std::ranges::any_of(rewards_, &NoticeBoardActivityRecord::isClaimable))
        light(NoticeBoardView::ACTIVITY_TAB);
    else
        unlight(NoticeBoardView::ACTIVITY_TAB);
    fill();
}

// ---- The light on the HUD

void NoticeBoardPanel::light(int tab) {
    litTabs_.insert(tab);
    showLight(true);
    openByItself();
}

void NoticeBoardPanel::unlight(int tab) {
    // Both pages share one button, so it goes dark only when neither has anything left: with tabs
    // 0 and 1 lit, unlight(1) keeps the glow.
    litTabs_.erase(tab);
    if (litTabs_.empty())
        showLight(false);
}

void NoticeBoardPanel::openByItself() {
    if (!autoOpenPending_ || isOpen() ||
        controllers().playerProps().playerBrief.level <= ActivityBoardConstants::ACTIVITY_BASELEVEL)
        return;
    // The chance is used up before the tutorial is asked about, so a player in the tutorial loses
    // it. A level that is too low leaves it pending for the next light.
    autoOpenPending_ = false;
    if (controllers().tutor().isTutoring())
        return;
    openTabIndex_ = NoticeBoardView::LOGIN_TAB;
    if (views().stageLayers->currentScene())
        return show();
    opensOnArrival_ = true;
    // setUpLoginTab can set autoOpenPending_ again and lead here twice; clearing first keeps a
    // single subscription.
    arrival_.clear();
    arrival_.add(NotificationIds::BG_READY, {this, &NoticeBoardPanel::onArrival});
}

// The first scene closes all windows that have opened before, so the board waits for that scene.
void NoticeBoardPanel::onArrival() {
    // The subscription stays, so the flag is what makes later scenes do nothing here. A tutorial
    // that runs at this moment cancels the opening for good.
    if (!std::exchange(opensOnArrival_, false) || controllers().tutor().isTutoring())
        return;
    show();
    window_->showTab(NoticeBoardView::LOGIN_TAB); // the page of what has come meanwhile is for the next time
}
