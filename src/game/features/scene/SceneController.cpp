#include "game/features/scene/SceneController.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/PanelIds.h"
#include "game/features/hegemony/HegemonyCityView.h"
#include "game/features/mission/MissionController.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/mission/StageInfoPanel.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/SceneIconPointRecord.h"
#include "game/features/scene/SceneMessages.h"
#include "game/features/scene/SceneNpcLocatedRecord.h"
#include "game/features/scene/SceneObjectPropsRecord.h"
#include "game/features/scene/WorldMapView.h"
#include "game/features/social/FriendController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr double STEP_DELAY = 0.5; // seconds between two steps of a way
constexpr int MOST_WAITS = 40;     // of that length for an answer: the server may pass over a request

CityMapView& city() {
    return ViewManager::instance().city();
}

} // namespace

SceneController::SceneController() = default;
SceneController::~SceneController() = default;

void SceneController::init() {
    NotificationBus::subscribeNotification(NotificationIds::BG_READY, {this, &SceneController::mapBgLoadComplete});
}

void SceneController::clear() {
    sceneInfoMap_.clear();
    sceneList_.clear();
    mysteriousNpcs_.clear();
    isGetWorldMap_ = isWorldMapOpen_ = false;
    awaitedScene_.reset();
    findingWay_ = false;
    target_.reset();
    step_.stop();
}

void SceneController::mapBgLoadComplete(const Notification& ready) {
    DebugLogConsole::info("mapBgLoadComplete", ready.body);
    if (ready.body == SceneTypeIds::CITY)
        ViewManager::instance().enterMainScene();
}

SceneInfoData* SceneController::getSceneInfo(int sceneId) const {
    const auto found = sceneInfoMap_.find(sceneId);
    return found == sceneInfoMap_.end() ? nullptr : found->second.get();
}

void SceneController::sceneInfoReceived(const Ref<SceneInfoData>& scene,
                                        const std::vector<SceneObjectPropsRecord>& objects) {
    if (awaitedScene_ == scene->sceneId)
        awaitedScene_.reset();
    if (getSceneInfo(scene->sceneId)) {
        DebugLogConsole::error("scene Error", scene->sceneId);
        ViewManager::instance().enterMainScene();
    } else {
        for (const SceneObjectPropsRecord& object : objects)
            if (SceneBuildingRecord* building = scene->getBuilding(object.id))
                building->buildImg = object.objectImg;
        sceneInfoMap_[scene->sceneId] = scene;
        city().setCurrentSceneId(scene->sceneId);
    }
    if (!mysteriousNpcs_.empty())
        updateNPCTOBuilding();
}

void SceneController::enterScene(int sceneId) {
    awaitedScene_.reset();
    if (getSceneInfo(sceneId))
        return city().setCurrentSceneId(sceneId);
    awaitedScene_ = sceneId;
    SceneMessages::CG_ENTER_SCENE(sceneId, 1);
}

void SceneController::openWorldMap() {
    if (isGetWorldMap_ && isWorldMapOpen_)
        return ViewManager::instance().worldMap().show(); // with what it holds
    isGetWorldMap_ = true;
    isWorldMapOpen_ = FeatureGate::isVisable(FunctionRightIds::WORLD_MAP); // else the server may not answer
    SceneMessages::CG_OPEN_WORLDMAP();
}

void SceneController::leaveWorldMap() {
    isGetWorldMap_ = false; // it may never have answered
    setFindingWay(false);
}

void SceneController::worldMapReceived(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes) {
    isGetWorldMap_ = false;
    sceneList_ = scenes;
    ViewManager::instance().worldMap().showInfo(currentSceneId, scenes);
}

void SceneController::npcDialogReceived(int npcId, const std::string& text,
                                        const std::vector<NpcFunctionRecord>& options) {
    ViewManager& views = ViewManager::instance();
    const SceneNpcRecord* npc = nullptr;
    const Ref<SceneBuildingRecord> building = city().curBuildingData();
    if (views.curSceneType == SceneTypeIds::HEGEMONCITY)
        npc = views.hegemonyCity().lastNpc();
    else if (building)
        npc = building->getNpc(npcId);
    if (npc)
        views.npcDialog().showDialog(*npc, text, options);
}

void SceneController::onScenePlayers(const std::vector<Ref<PlayerListRowRecord>>& players) {
    ControllerRegistry::instance().friends().setScenePlayers(players);
}

void SceneController::mysteriousNpcsAdded(const std::vector<SceneNpcLocatedRecord>& npcs) {
    for (const SceneNpcLocatedRecord& added : npcs)
        if (std::ranges::find(mysteriousNpcs_, added.location, &SceneNpcLocatedRecord::location) ==
            mysteriousNpcs_.end())
            mysteriousNpcs_.push_back(added);
    updateNPCTOBuilding();
}

void SceneController::updateNPCTOBuilding() {
    for (const auto& [npc, place] : mysteriousNpcs_) {
        const SceneInfoData* scene = getSceneInfo(place.sceneId);
        SceneBuildingRecord* building = scene ? scene->getBuilding(place.buildingId) : nullptr;
        if (building && !building->getNpc(npc.id))
            building->npcs.push_back(npc);
    }
    city().refreshBuildings();
}

void SceneController::mysteriousNpcsRemoved(const std::vector<NpcLocationRecord>& places) {
    for (const NpcLocationRecord& place : places) {
        std::erase_if(mysteriousNpcs_, [&](const SceneNpcLocatedRecord& npc) { return npc.location == place; });
        const SceneInfoData* scene = getSceneInfo(place.sceneId);
        SceneBuildingRecord* building = scene ? scene->getBuilding(place.buildingId) : nullptr;
        if (const SceneNpcRecord* npc = building ? building->getNpc(place.npcId) : nullptr)
            building->npcs.erase(building->npcs.begin() + (npc - building->npcs.data()));
    }
    city().refreshBuildings();
}

void SceneController::findway(const FindPathTargetRecord& target) {
    step_.stop(); // of the way before
    findingWay_ = true;
    target_ = target;
    city().showPathTip(true);
    if (target.targetType == SceneTypeIds::FIND_PATH_FUNCTION) {
        ViewManager::instance().stageInfo().close();
        return city().walkToTarget(target.targetId, target.buildingId, target.targetType);
    }
    if (target.targetType == SceneTypeIds::FIND_PATH_NPC && ViewManager::instance().curSceneType != SceneTypeIds::CITY)
        NotificationBus::sendNotification(NotificationIds::EXIT_STAGE);
    if (city().currentSceneId() == target.sceneId)
        return findBuildStep();
    openWorldMap();
    nextStep(&SceneController::findSceneStep);
}

void SceneController::findNpc(int npcId, int buildingId) {
    findingWay_ = true;
    target_ = {SceneTypeIds::FIND_PATH_NPC, npcId, city().currentSceneId(), buildingId, 0};
    walkStep();
}

// Unless he is wanted elsewhere by now, and the next step leads him there.
void SceneController::breakOff() {
    if (findingWay_ && !step_.running())
        setFindingWay(false);
}

void SceneController::setFindingWay(bool finding) {
    findingWay_ = finding;
    if (!finding)
        city().showPathTip(false);
}

void SceneController::nextStep(void (SceneController::*step)(), int waits) {
    step_.stop();
    waits_ = waits;
    if (waits > MOST_WAITS)
        return setFindingWay(false);
    step_ = Tween::call(STEP_DELAY, {this, step});
}

void SceneController::findSceneStep() {
    if (!findingWay_)
        return;
    if (isGetWorldMap_)
        return nextStep(&SceneController::findSceneStep, waits_ + 1);
    const auto found = std::ranges::find(sceneList_, target_->sceneId, &SceneIconPointRecord::id);
    if (found == sceneList_.end() || ViewManager::instance().curSceneType != SceneTypeIds::WORLDMAP)
        return setFindingWay(false);
    const Callback<void()> arrived{this, &SceneController::findBuildStep};
    NotificationBus::sendNotification(NotificationIds::MOVE_SCENE, *found, {}, {Value::of(arrived), "auto"});
}

void SceneController::findBuildStep() {
    sceneBefore_ = ViewManager::instance().curSceneType;
    nextStep(&SceneController::setOff);
}

// Unless another scene has opened in the meantime: he must not arrive underneath it.
void SceneController::setOff() {
    const int scene = ViewManager::instance().curSceneType;
    if (scene == SceneTypeIds::CITY || scene == sceneBefore_)
        walkStep();
    else if (findingWay_)
        setFindingWay(false);
}

void SceneController::walkStep() {
    if (findingWay_ && awaitedScene_ == target_->sceneId)
        return nextStep(&SceneController::setOff, waits_ + 1);
    step_.stop();
    city().walkToTarget(target_->targetId, target_->buildingId, target_->targetType);
}

void SceneController::continueFindWay() {
    if (!findingWay_)
        return;
    if (StageLayers::panel().isPanelOpen(PanelIds::MISSION))
        ViewManager::instance().mission().close();
    if (!target_)
        return;
    if (target_->targetType == SceneTypeIds::FIND_PATH_MISSION)
        findMissionStep();
    else
        walkStep();
}

void SceneController::findMissionStep() {
    if (const Ref<MissionRecord> mission = ControllerRegistry::instance().mission().getMission(target_->missionId))
        NotificationBus::sendNotification(NotificationIds::GOTO_STAGEMAP, mission);
    finishFindWay();
}

void SceneController::finishFindWay() {
    if (!findingWay_ || !pointFindStage())
        return;
    ViewManager::instance().mission().close();
    setFindingWay(false);
}

bool SceneController::pointFindStage() {
    if (!target_)
        return false;
    const Ref<StageRecord> stage =
        ControllerRegistry::instance().mission().getReachableStage(target_->missionId, target_->targetId);
    StageMapPanel& stageMap = ViewManager::instance().stageMap();
    const bool found = stage && stageMap.missionId() == target_->missionId;
    stageMap.selectStage(found ? stage->id : -1, found);
    return found;
}
