/*
 * Holds the quests as the server last described them, and derives their status, prices and texts
 * from that on demand. Most setters replace one part of the shared info and end in onChange, which
 * first brings the glow of the HUD button up to date and then tells the panel. The list of refresh
 * costs is stored without telling a view. Coin runes and gifts for the time offline touch none of
 * this state; their methods only pass values on to views and messages.
 */
#include "game/features/dailyquest/DailyQuestController.h"

#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/arena/ArenaMapView.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/dailyquest/DailyQuestMessages.h"
#include "game/features/dailyquest/DailyQuestPanel.h"
#include "game/features/fates/FateSlotPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionButtonData.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/items/EquipEnhancePanel.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/vip/CoinRunePanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

using Constants = DailyQuestConstants;

namespace {

// The key of such a text is "dqui_title_" and the name of the kind, for example.
std::string textOf(const std::string& what, int kind, const Value::List& args = {}) {
    // The order must follow the constants from ARENA = 1 to TRAIN = 6, because the kind less one
    // is the place in this array. "title" with HUNTFATE = 4 gives the key "dqui_title_fate". The
    // check of the range also keeps NO_CHOOSE_TYPE, which is -1, from reaching the array.
    static constexpr const char* KINDS[] = {"arena", "mission", "enhance", "fate", "yuanbao", "train"};
    return kind < Constants::ARENA || kind > Constants::TRAIN
               ? ""
               : ResourceStore::getLang("dqui_" + what + "_" + KINDS[kind - 1], args);
}

} // namespace

// ---- What the player asks

int DailyQuestController::getTargetStatus(const DailyQuestTargetRecord& quest) const {
    // Progress counts for the accepted kind only; another quest is open to accept, whatever its
    // progress.
    if (quest.subType != dqInfo_.chooseType)
        return Constants::STATUS_UN_ACCEPT;
    // The stars are also the goal. At 3 stars, a progress of 2 is still running and 3 can be
    // handed in.
    return quest.progress < dqInfo_.star ? Constants::STATUS_ING : Constants::STATUS_FINISH;
}

bool DailyQuestController::hasFinishedTarget() const {
    return std::ranges::any_of(
        dqInfo_.questList, [this](const auto& quest) { return getTargetStatus(quest) == Constants::STATUS_FINISH; });
}

bool DailyQuestController::isStarFull() const {
    return dqInfo_.star >= Constants::MAX_STAR;
}

int DailyQuestController::fullStarCost() {
    // The factor 1000.0 turns seconds into milliseconds as a double, so the product cannot
    // overflow an int. A day of 1 makes 50 * 6 = 300 gold, a day of 6 only 50.
    return 50 * (7 - ServerClock::getDay(ServerClock::getServerNowSec() * 1000.0));
}

int DailyQuestController::refreshCost() const {
    const int week = dqInfo_.weeklyMaxStar;
    const bool isSenior = FeatureGate::isVisable(FunctionRightIds::SENIOR_DQ);
    // The price for a weekly maximum of 1 is the first in the list, hence the index less one.
    // Without the right to senior quests, with a maximum of 0, or beyond the end of the list, the
    // fixed price of 10 holds. So it does before a list has come.
    return isSenior && week > 0 && week <= int(costs_.size()) ? costs_[size_t(week - 1)].value : Constants::REFRESH_YB;
}

std::string DailyQuestController::getQuestTitle(int kind) {
    return textOf("title", kind);
}

std::string DailyQuestController::getQuestDesc(int kind) {
    return textOf("desc", kind);
}

std::string DailyQuestController::getQuestTargetText(int kind, int progress) const {
    return textOf("target", kind, {progress, dqInfo_.star});
}

// Stages are won in all cities, and gold is spent everywhere.
bool DailyQuestController::hasQuestTarget(int kind) {
    return kind != Constants::RAID && kind != Constants::CONSUMEYUANBAO;
}

void DailyQuestController::gotoQuestTarget(int kind) {
    // These cases have to match hasQuestTarget, by which the detail view decides whether to offer
    // a link. A kind that passes there and has no case here gives a link that does nothing.
    switch (kind) {
    case Constants::ARENA:
        return views().arena().show();
    case Constants::ENHANCE:
        return views().upgrade().toggle();
    case Constants::HUNTFATE:
        return views().fateSlot().toggle();
    case Constants::TRAIN:
        return views().role().showPage(PanelIds::ROLE_TRAIN_BOX);
    }
}

// ---- What the server says

void DailyQuestController::setQuestInfo(const DailyQuestInfo& info) {
    dqInfo_ = info;
    onChange();
}

void DailyQuestController::setChooseType(int kind) {
    dqInfo_.chooseType = kind;
    onChange();
}

void DailyQuestController::setStarReward(int star, int lilianBonus, const DailyQuestRewardRecord& extraItem) {
    // As getTargetStatus measures progress against the stars, this can change the status of the
    // accepted quest and with it the glow, not just the reward.
    dqInfo_.star = star;
    dqInfo_.lilianBonus = lilianBonus;
    dqInfo_.extraItem = extraItem;
    onChange();
}

void DailyQuestController::setQuestTargets(const std::vector<DailyQuestTargetRecord>& quests) {
    dqInfo_.questList = quests;
    onChange();
}

void DailyQuestController::setRefreshCostList(const std::vector<DailyQuestStateRecord>& costs) {
    costs_ = costs;
}

void DailyQuestController::showDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces) {
    views().dailyQuest.tell(&DailyQuestPanel::openDebrisChoice, direct, cost, pieces);
}

void DailyQuestController::onChange() const {
    checkDailyQuestFinish();
    views().dailyQuest.tell(&DailyQuestPanel::showInfo);
}

void DailyQuestController::checkDailyQuestFinish() const {
    const auto button = controllers().right().getTopFuncTemplate(TopFunctionIds::DAILYQUEST);
    // Ends early when the button has no template or already has the right state, so the HUD is
    // touched only when the glow changes.
    if (!button || button->highlight == hasFinishedTarget())
        return;
    button->highlight = hasFinishedTarget(); // also while the button is hidden: it shows again on another day
    // The new state is kept in the template in either case; the HUD hears of it only while the
    // counter of daily quests is above 0.
    if (controllers().dailyCounter().times(DailyCounterTypes::DAILY_QUEST_TIMES) > 0)
        views().mainHud().setTopFuncHighlight(button->id, button->highlight);
}

void DailyQuestController::clear() {
    dqInfo_ = {};
    costs_.clear();
}

// ---- Coin runes, and gifts for the time offline

void DailyQuestController::requestCoinRuneDetail() {
    DailyQuestMessages::CG_USE_CR_DETAIL();
}

void DailyQuestController::showCoinRuneDetail(int cost, int coinsPerUse) {
    // The numbers go in before the window is shown, and also when the check below keeps it from
    // being shown.
    views().coinRune().setRuneInfo(cost, coinsPerUse);
    if (!AwaitedWindow<OpcodeTable::CG_USE_CR_DETAIL>::takeLate())
        views().coinRune().show();
}

void DailyQuestController::autoUseCoinRune() {
    // Looks for the dialog without making one. If there is none, nobody can have ticked the box,
    // and nothing is sent.
    if (const CoinRunePanel* dialog = views().coinRune.ifMade(); dialog && dialog->autoUseChecked())
        DailyQuestMessages::CG_AUTO_USE(true);
}

void DailyQuestController::addOfflineBonusIcon(const DailyQuestTipRecord& tip) {
    views().mainHud().topBar().addTopBonus(tip.bonusKind, tip.desc);
}

void DailyQuestController::removeOfflineBonusIcon(int bonusKind) {
    views().mainHud().topBar().removeTopBonus(bonusKind);
}
