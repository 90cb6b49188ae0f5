/*
 * Joins the arena scene to the rest of the game. What the controller tells it goes on to scene_,
 * and the player's wishes come back through the callbacks set in the constructor. Challenges,
 * purchases, the end of a wait and replays all go through PriceQuestion, after checks against the
 * daily counters and the cooldown queue. The scene is made once and used again at each visit, so
 * show has to clear what the last visit left behind.
 */
#include "game/features/arena/ArenaMapView.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/arena/ArenaController.h"
#include "game/features/arena/ArenaMessages.h"
#include "game/features/arena/ArenaSceneView.h"
#include "game/features/battle/BattleMessages.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/landlords/LandlordsPanel.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr int QUEUE = 1; // the arena has only one

// Read from the controller at each use, so no count here can fall behind a daily update.
int times(int counter) {
    return controllers().dailyCounter().times(counter);
}

int challengesLeft() {
    return times(DailyCounterTypes::LEFT_CHALLENGE_COUNT);
}

} // namespace

ArenaMapView::ArenaMapView() : scene_(make<ArenaSceneView>()) {
    scene_->challengeCallBack = {this, &ArenaMapView::challenge};
    scene_->replayCallBack = {this, &ArenaMapView::askReplay};
    // The offer is passed as a method and not as a finished value, so its price comes from the
    // counters at the time it is called.
    scene_->buyCallBack = {this, [this] { PriceQuestion::ask(*scene_, {this, &ArenaMapView::anotherChallenge}); }};
    scene_->endWaitCallBack = {this, &ArenaMapView::endWait};
    scene_->exitCallBack = {this, &ArenaMapView::close};
    scene_->landlordsCallBack = {this, [this] {
                                     close();
                                     views().landlords().toggle();
                                 }};
}

ArenaMapView::~ArenaMapView() = default;

void ArenaMapView::show() {
    ArenaMessages::CG_ENTER_ARENA();
    scene_->setChallengers({}); // a challenge names only the rank, and others may have risen to it since the last visit
    // Must be fetched before changeScene, after which the current scene is no longer the one the
    // player came from.
    const Ref<SceneBackground> below = views().stageLayers->currentScene();
    views().changeScene(scene_);
    if (below && below->id == SceneTypeIds::FATESLOT) // nobody comes back to the hunt for fates from here
        views().leaveScene(below);
    // The times and the cooldown are already known on this side, so they can be shown without
    // waiting for the server's answer.
    refreshChallengeTimes();
    updateCd(controllers().cd().getCdRecord(CdQueueTypes::ARENA, QUEUE));
    // Emptied first, so that repeated visits do not leave several listeners for the same
    // notification.
    scene_->heard.clear();
    scene_->heard.add(NotificationIds::DAILY_UPDATE, {this, &ArenaMapView::refreshChallengeTimes});
}

void ArenaMapView::close() {
    views().leaveScene(scene_);
}

// ---- What the server says

void ArenaMapView::setMyInfo(const ArenaInfoRecord& info) {
    scene_->setMyInfo(info);
    // The number of challenges is not taken from info but from the daily counter, so it is read
    // again here.
    refreshChallengeTimes();
}

void ArenaMapView::setChallengers(const std::vector<ArenaRankRecord>& challengers) {
    scene_->setChallengers(challengers);
}

void ArenaMapView::setLogs(const std::vector<ArenaLogRecord>& battles) {
    scene_->setLogs(battles);
}

void ArenaMapView::updateCd(const Ref<CdRecord>& record) {
    scene_->setCd(record);
}

void ArenaMapView::refreshChallengeTimes() {
    scene_->setTimes(challengesLeft(), FeatureGate::isVisable(FunctionRightIds::BUY_ARENA_TIMES));
}

// ---- What the player wants

void ArenaMapView::challenge(int rank) {
    // Comes before the checks, so the notification goes out even when the challenge is then
    // refused.
    NotificationBus::sendNotification(NotificationIds::TUTOR_STOP);
    if (challengesLeft() == 0)
        return FloatingNotice::showFailTip(ResourceStore::getLang("arena_challenge_fail"));
    // During the cooldown the player is offered an end to the wait instead. The rank is not kept,
    // so he has to choose his opponent again afterwards.
    if (controllers().cd().isCdBusy(CdQueueTypes::ARENA))
        return endWait();
    // The number of challenges left is part of the subject: rank 12 with 5 left and rank 12 with 4
    // left are two different subjects, so the same rank can be challenged again after a battle.
    PriceQuestion::pay({.pay = [rank] { ArenaMessages::CG_START_CHALLENGE(rank); },
                        .subject = {OpcodeTable::CG_START_CHALLENGE, rank, challengesLeft()},
                        .costsMoney = false});
}

Offer ArenaMapView::anotherChallenge() const {
    // Nothing is for sale while a challenge is left.
    if (challengesLeft() > 0)
        return Offer::none();
    // Each purchase of the day raises the price by 2: the first costs 2, the second 4, and after
    // four purchases the fifth costs 2 * (4 + 1) = 10.
    const int price = 2 * (times(DailyCounterTypes::TODAY_BOUGHT_CHALLENGE_COUNT) + 1);
    return {.question = ResourceStore::getLang("askbuytimes", {price}),
            .pay = &ArenaMessages::CG_BUY_CHALLENGE_COUNT,
            .subject = {controllers().arena().refusedPurchases}, // after a refusal he may try again at once
            .neverAskKey = LocalSettingKeys::ARENAMAPTIMES};
}

void ArenaMapView::endWait() {
    // The offer is worked out when PriceQuestion calls the function, so it follows the cooldown as
    // it stands then.
    PriceQuestion::ask(*scene_,
                       [] { return controllers().cd().endOf(CdQueueTypes::ARENA, QUEUE, LocalSettingKeys::ARENAMAP); });
}

void ArenaMapView::askReplay(const std::string& reportId, const std::string& question) {
    // reportId is captured by copy, because the reference may no longer be valid when the player
    // answers. With an empty id, nothing is sent even if he agrees.
    PriceQuestion::ask(*scene_, question, [reportId] {
        if (!reportId.empty())
            BattleMessages::CG_PLAY_BATTLE_REPORT(reportId);
    });
}
