/*
 * Shows the stages of one mission and turns the player's choices into requests to the server. The
 * panel keeps only the id and the kind of the mission; stages, totals and title are fetched from
 * the mission controller at each refresh. Opening the map stores these two, shows the window,
 * fills it and then scrolls. Wiping out and refreshing go through PriceQuestion, which gets a
 * method that works out the offer. After a battle the stored id and kind are enough to open the
 * same map again.
 */
#include "game/features/mission/StageMapPanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/mission/MissionController.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/mission/MissionMessages.h"
#include "game/features/mission/MissionStageWindow.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/quest/QuestController.h"
#include "game/features/scene/CityMapView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

namespace {

MissionController& missions() {
    return controllers().mission();
}

// Read anew at each call, so that an offer is worked out with the present stamina.
int stamina() {
    return controllers().playerProps().playerPropMap[GamePropertyKeys::CURRENT_PHY].toInt();
}

} // namespace

StageMapPanel::StageMapPanel() : window_(own<MissionStageWindow>()) {
    window_->stageCallback = {this, [](int stageId) {
                                  missions().requestStageDetail(stageId);
                                  NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
                              }};
    window_->backCallback = {this, [] { views().mission().show(); }};
    window_->exitCallback = {this, &StageMapPanel::exitStage};
    window_->wipeoutCallback = {this, &StageMapPanel::askWipeout};
    window_->refreshCallback = {this, [this] { PriceQuestion::ask(*window_, {this, &StageMapPanel::refresh}); }};
    // Subscribed here and not in onShow, so that the end of a battle is also heard while the map
    // is closed; that is when it has to open again.
    NotificationBus::subscribeNotification(NotificationIds::EXIT_STAGE, {this, &StageMapPanel::exitStage});
    NotificationBus::subscribeNotification(NotificationIds::EXIT_BATTLE_END, {this, &StageMapPanel::onBattleEnd});
}

// The id and the kind have to be stored before the map opens, because both onShow and
// refreshStages work with them.
void StageMapPanel::showMap(int missionId, int missionKind) {
    missionId_ = missionId;
    missionType_ = missionKind;
    showMap();
}

void StageMapPanel::showMap() {
    show();
    refreshStages();
    // Comes after refreshStages, so that it goes by the stages of this mission and not by those
    // shown before.
    window_->scrollToLastOpen();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void StageMapPanel::onShow() {
    // The button that opens all stages again goes when it has been used up for today.
    heard.add(NotificationIds::DAILY_UPDATE, {this, [this] { window_->setMissionKind(missionType_); }});
    updateWipeoutCd();
}

void StageMapPanel::onClose() {
    controllers().practice().resetIdleTimer();
}

void StageMapPanel::refreshStages() {
    const Ref<MissionRecord> mission = missions().getMission(missionId_);
    // A mission that the controller does not have gives zeros instead of a null access.
    window_->setTotals(mission ? mission->progress : 0, mission ? mission->starCount : 0,
                       mission ? mission->starTotal : 0);
    window_->setStages(missions().getStageList(missionId_));
    window_->setTitleImage(missions().getStageTitle(missionId_));
    window_->setMissionKind(missionType_);
    updateWipeoutCd();
}

void StageMapPanel::selectStage(int stageId, bool select) {
    window_->selectStage(stageId, select);
}

void StageMapPanel::exitStage() {
    if (views().curSceneType != SceneTypeIds::HEGEMONCITY)
        views().city().refresh();
}

// The stage may have been won meanwhile. When that was the player's quest, he goes to fetch his reward instead.
void StageMapPanel::onBattleEnd(const Notification& left) {
    // An id of 0 means that no map has been shown yet, so there is none to return to. Battles of
    // other types leave the map as it is.
    if (left.body.toInt() == BattleConstants::STAGE_PVE && missionId_ != 0 &&
        !controllers().quest().isMoveQuestAccomplished())
        showMap();
}

// ---- Elite missions: all stages that have been won, in one go

void StageMapPanel::updateWipeoutCd() {
    window_->updateWipeout(missions().hasPassedStage(missionId_));
}

// Only stages in the state STAGE_PASS count: with costs of 5, 5 and 10, and the last one not won,
// the result is 10.
int StageMapPanel::wipeoutCost() const {
    int cost = 0;
    for (const Ref<StageRecord>& stage : missions().getStageList(missionId_))
        if (stage->state == MissionStageStates::STAGE_PASS)
            cost += stage->costPhy;
    return cost;
}

void StageMapPanel::askWipeout() {
    PriceQuestion::ask(*window_, {this, &StageMapPanel::wipeout});
}

// Without a stage that has been won there is no offer. The stamina text is chosen only when the
// cost is above what the player has: 30 against 20 chooses it, 30 against 30 does not.
Offer StageMapPanel::wipeout() const {
    if (!missions().hasPassedStage(missionId_))
        return Offer::none();
    return {.question = wipeoutCost() > stamina() ? ResourceStore::getLang("elite_wipeoutTili") : "",
            .pay = [id = missionId_] { MissionMessages::CG_ELITE_STAGE_WIPEOUT(id); },
            .subject = {missionId_, wipeoutCost(), stamina()}};
}

// The number of refreshes left today decides whether there is an offer. It is also part of the
// subject, next to the mission, and the offer is marked as costing no money.
Offer StageMapPanel::refresh() const {
    const int left = controllers().dailyCounter().times(DailyCounterTypes::REFRESH_RAID);
    if (left <= 0)
        return Offer::none();
    return {.question = ResourceStore::getLang("refreshMissionAlert"),
            .pay = [id = missionId_] { MissionMessages::CG_REFRESH_RAID(id); },
            .subject = {missionId_, left},
            .costsMoney = false};
}
