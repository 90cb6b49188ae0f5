/*
 * Leads the hero to a target in steps, each started by a timer or by an answer of the server. A
 * target in another city goes through NEEDS_MAP, ON_MAP, NEEDS_CITY, DEPARTS and IN_CITY; one in
 * the present city starts at one of the last two. The answers arrive through the methods named
 * after what was received or reached, and these check state_ first, since the same events occur
 * without a way. One timer, step_, serves both for short pauses and as a time limit.
 */
#include "game/features/scene/HeroWay.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "game/features/mission/MissionController.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/mission/StageInfoPanel.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/SceneController.h"
#include "game/features/scene/SceneIconPointRecord.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr double STEP_DELAY = 0.5;   // seconds between two steps of a way
constexpr double MOST_PATIENCE = 20; // seconds for an answer of the server, who may pass over a request

CityMapView& city() {
    return views().city();
}

bool isShown(int sceneType) {
    return views().curSceneType == sceneType;
}

// The hero leaves the world map for a way, but neither a battle nor a story.
bool isBusy() {
    const SceneBackground* scene = views().stageLayers->currentScene();
    return scene && scene->layerType == SceneTypeIds::TOP && !isShown(SceneTypeIds::WORLDMAP);
}

} // namespace

HeroWay::HeroWay() = default;
HeroWay::~HeroWay() = default;

void HeroWay::begin(const FindPathTargetRecord& target) {
    // The old way is over even when the hero is too busy for the new one.
    end();
    if (isBusy())
        return;
    target_ = target;
    city().showPathTip(true);
    const bool isFunction = target.targetType == SceneTypeIds::FIND_PATH_FUNCTION; // always in the present city
    if (isFunction)
        views().stageInfo.close();
    if (target.targetType == SceneTypeIds::FIND_PATH_NPC && !isShown(SceneTypeIds::CITY))
        NotificationBus::sendNotification(NotificationIds::EXIT_STAGE);
    if (!isFunction && !city().isIn(target.sceneId)) {
        // The state is set before the map is asked for, because mapReceived() ignores an answer in
        // other states.
        wait(State::NEEDS_MAP, MOST_PATIENCE, &HeroWay::end);
        return controllers().scene().openWorldMap();
    }
    if (!isShown(SceneTypeIds::CITY))
        city().refresh(); // the hero must not run underneath another scene
    // A function is approached at once, other targets after the pause of half a second.
    isFunction ? walk() : depart();
}

// Shows no path tip and skips the pause, as the hero is already in the city.
void HeroWay::beginInCity(int npcId, int buildingId) {
    end();
    target_ = {SceneTypeIds::FIND_PATH_NPC, npcId, city().currentSceneId(), buildingId, 0};
    walk();
}

void HeroWay::end() {
    step_.stop();
    // The state changes before the tip is hidden, so a second call does nothing. target_ stays,
    // because pointFindStage() still uses it after the way has ended; forget() drops it.
    if (std::exchange(state_, State::NOWHERE) != State::NOWHERE)
        city().showPathTip(false);
}

std::optional<int> HeroWay::npcId() const {
    if (!isUnderWay() || target_->targetType != SceneTypeIds::FIND_PATH_NPC)
        return {};
    return target_->targetId;
}

// Unlike end(), this leaves the view alone and clears the target as well.
void HeroWay::forget() {
    step_.stop();
    state_ = State::NOWHERE;
    target_.reset();
    city_ = nullptr;
}

void HeroWay::wait(State state, double seconds, void (HeroWay::*then)()) {
    state_ = state;
    // Each wait replaces the one before, so a time limit lapses as soon as the next step is
    // planned.
    step_.stop();
    step_ = Tween::call(seconds, {this, then});
}

void HeroWay::mapReceived(const std::vector<Ref<SceneIconPointRecord>>& scenes) {
    if (state_ != State::NEEDS_MAP && state_ != State::ON_MAP) // the server may answer twice
        return;
    const auto found = std::ranges::find(scenes, target_->sceneId, &SceneIconPointRecord::id);
    // An unknown scene leaves city_ null, and crossMap() then ends the way. A second answer during
    // the crossing goes back to NEEDS_MAP and sends the hero again after the pause.
    city_ = found == scenes.end() ? nullptr : *found;
    wait(State::NEEDS_MAP, STEP_DELAY, &HeroWay::crossMap);
}

void HeroWay::crossMap() {
    if (!city_ || !isShown(SceneTypeIds::WORLDMAP))
        return end();
    // No timer runs during the crossing: it ends with cityEntered(), with heroStopped(), or with a
    // new answer or way.
    state_ = State::ON_MAP;
    const Callback<void()> arrived{this, &HeroWay::cityEntered};
    NotificationBus::sendNotification(NotificationIds::MOVE_SCENE, city_, {}, {Value::of(arrived), "auto"});
}

void HeroWay::cityEntered() {
    if (state_ != State::ON_MAP)
        return;
    // The time limit is set first. If the scene is known already, depart() replaces it at once;
    // otherwise cityReceived() does so when the data comes.
    wait(State::NEEDS_CITY, MOST_PATIENCE, &HeroWay::end);
    if (controllers().scene().getSceneInfo(target_->sceneId))
        depart();
}

void HeroWay::cityReceived(int sceneId) {
    if (state_ == State::NEEDS_CITY && sceneId == target_->sceneId)
        depart();
}

void HeroWay::depart() {
    wait(State::DEPARTS, STEP_DELAY, &HeroWay::walk);
}

void HeroWay::walk() {
    step_.stop();
    if (!isShown(SceneTypeIds::CITY)) // another scene has opened in the meantime
        return end();
    state_ = State::IN_CITY;
    city().walkToTarget(target_->targetId, target_->buildingId, target_->targetType);
}

void HeroWay::heroStopped() {
    // CitySceneLayer::leave() reports here too. A way that waits for the map or for city data must
    // outlast that, so the other states are left out.
    if (state_ == State::ON_MAP || state_ == State::IN_CITY) // else the player had sent him
        end();
}

void HeroWay::buildingReached() {
    // Ways to a mission or an NPC go on after the building; missionsReceived() continues them.
    if (state_ == State::IN_CITY && target_->targetType == SceneTypeIds::FIND_PATH_FUNCTION)
        end();
}

void HeroWay::missionsReceived() {
    if (!isUnderWay())
        return;
    // Closed before the next step, since openMission() may show the same panel again for a locked
    // mission.
    views().mission.close();
    if (state_ != State::DEPARTS && state_ != State::IN_CITY) // these missions are of a city on the way
        return;
    // Calling walk() here also cuts short a pause that still runs in DEPARTS.
    target_->targetType == SceneTypeIds::FIND_PATH_MISSION ? openMission() : walk();
}

void HeroWay::openMission() {
    const Ref<MissionRecord> mission = controllers().mission().getMission(target_->missionId);
    if (mission && !mission->isEnterable()) { // the player sees that it is locked
        end();
        return views().mission().show();
    }
    if (mission)
        NotificationBus::sendNotification(NotificationIds::GOTO_STAGEMAP, mission);
    // The stages may be here already. If not, the way stays open, and the next call of
    // stagesReceived() tries again.
    stagesReceived();
}

void HeroWay::stagesReceived() {
    if (!isUnderWay() || !pointFindStage())
        return;
    views().mission.close();
    end();
}

// Works without a way under way, as long as target_ is set. The stage counts as found only while
// the map shows the target's mission; otherwise -1 clears the selection.
bool HeroWay::pointFindStage() {
    if (!target_)
        return false;
    const Ref<StageRecord> stage = controllers().mission().getReachableStage(target_->missionId, target_->targetId);
    StageMapPanel& stageMap = views().stageMap();
    const bool found = stage && stageMap.missionId() == target_->missionId;
    stageMap.selectStage(found ? stage->id : -1, found);
    return found;
}
