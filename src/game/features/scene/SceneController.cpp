/*
 * Keeps the scenes that the server has described, and decides for each answer whether the player
 * still waits for it. A known scene opens at once; an unknown one is asked for, noted in `asked_`,
 * and stored in `sceneInfoMap_` when it arrives. The answers about scenes and the world map also
 * drive the hero's way. Mysterious NPCs are kept in a list of their own and copied into the
 * buildings, because they can be announced before their scene is known.
 */
#include "game/features/scene/SceneController.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/friends/FriendController.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/SceneIconPointRecord.h"
#include "game/features/scene/SceneMessages.h"
#include "game/features/scene/SceneNpcLocatedRecord.h"
#include "game/features/scene/SceneObjectPropsRecord.h"
#include "game/features/scene/WorldMapView.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

CityMapView& city() {
    return views().city();
}

} // namespace

// Both are defined here because the header only declares `SceneNpcLocatedRecord`, and the vector
// of them needs the whole type.
SceneController::SceneController() = default;
SceneController::~SceneController() = default;

void SceneController::init() {
    NotificationBus::subscribeNotification(NotificationIds::BG_READY, {this, &SceneController::mapBgLoadComplete});
}

void SceneController::clear() {
    sceneInfoMap_.clear();
    mysteriousNpcs_.clear();
    asked_.clear();
    isGetWorldMap_ = hasSceneList_ = false;
    way_->forget();
}

void SceneController::mapBgLoadComplete(const Notification& ready) {
    DebugLogConsole::info("mapBgLoadComplete", ready.body);
    if (ready.body == SceneTypeIds::CITY)
        views().enterMainScene();
}

SceneInfoData* SceneController::getSceneInfo(int sceneId) const {
    const auto found = sceneInfoMap_.find(sceneId);
    return found == sceneInfoMap_.end() ? nullptr : found->second.get();
}

void SceneController::sceneInfoReceived(const Ref<SceneInfoData>& scene,
                                        const std::vector<SceneObjectPropsRecord>& objects) {
    // A scene that is already known keeps its stored data, with the NPCs added to it since; the
    // new data is dropped.
    if (getSceneInfo(scene->sceneId)) {
        DebugLogConsole::error("scene Error", scene->sceneId);
        views().enterMainScene();
    } else {
        // The signs are set and the scene is stored before the city hears of it, as it gets
        // nothing but the id. Even a scene that is no longer wanted is stored, so `enterScene` can
        // open it later without a request.
        scene->setLooks(objects);
        sceneInfoMap_[scene->sceneId] = scene;
        if (isStillWanted(scene->sceneId)) {
            city().setCurrentSceneId(scene->sceneId);
            way_->cityReceived(scene->sceneId);
        }
    }
    // NPCs who were announced before this scene came find their building now.
    if (!mysteriousNpcs_.empty())
        updateNPCTOBuilding();
}

void SceneController::enterScene(int sceneId) {
    if (getSceneInfo(sceneId))
        return city().setCurrentSceneId(sceneId);
    wanted_ = sceneId;
    // The lookup itself creates the entry, so from here on `isShut` is true for this scene until
    // `isStillWanted` erases it.
    if (asked_[sceneId].begin())
        SceneMessages::CG_ENTER_SCENE(sceneId, 1);
}

bool SceneController::isStillWanted(int sceneId) {
    // The state must be read before the entry is erased. For a scene that nobody has asked for,
    // the lookup makes a fresh entry, which the next line removes again.
    const bool isAnswered = asked_[sceneId].isAnswered();
    asked_.erase(sceneId);
    if (isAnswered || !Awaited::isDue(OpcodeTable::CG_ENTER_SCENE))
        return true; // nobody has asked, or not with success: now the server moves the player by itself
    const WorldMapView* map = views().worldMap.ifMade();
    // When the player asks for scene 5 and then for 7, `wanted_` is 7: the answer for 5 is turned
    // down, and the one for 7 counts only while the map is open.
    return sceneId == wanted_ && map && map->isOpen();
}

void SceneController::openWorldMap() {
    // A way needs an answer, and so does whoever has no right to the map yet: the server may have passed over him.
    const bool canWait = FeatureGate::isVisable(FunctionRightIds::WORLD_MAP) && !findingWay();
    // Here a request is still unanswered, so a further tap shows the old list instead of sending
    // another one.
    if (isGetWorldMap_ && hasSceneList_ && canWait)
        return views().worldMap().show(); // with the scenes of last time
    isGetWorldMap_ = true;
    SceneMessages::CG_OPEN_WORLDMAP();
}

void SceneController::leaveWorldMap() {
    isGetWorldMap_ = false; // the server may never have answered
    // No scene has this id, so an answer that comes later fails the comparison in `isStillWanted`.
    wanted_ = -1;
    way_->end();
}

void SceneController::worldMapReceived(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes) {
    // Whoever taps twice may have been on the map, and travel already.
    const bool isDone = !std::exchange(isGetWorldMap_, false) && Awaited::isDue(OpcodeTable::CG_OPEN_WORLDMAP);
    const bool isLate = AwaitedWindow<OpcodeTable::CG_OPEN_WORLDMAP>::takeLate(views().worldMap);
    if (isDone)
        return;
    // A late list is not taken over: the way ends, and `hasSceneList_` stays as it was.
    if (isLate)
        return way_->end();
    hasSceneList_ = true;
    way_->mapReceived(scenes);
    views().worldMap().showInfo(currentSceneId, scenes);
}

void SceneController::npcDialogReceived(int npcId, const std::string& text,
                                        const std::vector<NpcFunctionRecord>& options) {
    const bool isLate = AwaitedWindow<OpcodeTable::CG_CLICK_NPC>::takeLate(views().npcDialog);
    const SceneNpcRecord* npc = nullptr;
    const Ref<SceneBuildingRecord> building = city().curBuildingData();
    // In this scene type the NPC comes from the view, and `npcId` is not compared. Elsewhere he
    // must stand in the current building; otherwise `npc` stays null and no talk opens.
    if (views().curSceneType == SceneTypeIds::HEGEMONCITY)
        npc = views().hegemonyCity().lastNpc();
    else if (building)
        npc = building->getNpc(npcId);
    if (npc && !isLate)
        views().npcDialog().showDialog(*npc, text, options);
}

void SceneController::onScenePlayers(const std::vector<Ref<PlayerListRowRecord>>& players) {
    controllers().friends().setScenePlayers(players);
}

void SceneController::mysteriousNpcsAdded(const std::vector<SceneNpcLocatedRecord>& npcs) {
    // The whole location is compared, so the same NPC can be listed for two buildings, but only
    // once for each.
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
        // The check lets this run after every new scene without adding anybody twice.
        if (building && !building->getNpc(npc.id))
            building->npcs.push_back(npc);
    }
    city().refreshBuildings();
}

void SceneController::mysteriousNpcsRemoved(const std::vector<NpcLocationRecord>& places) {
    for (const NpcLocationRecord& place : places) {
        // He must leave the list as well as the building, or the next `updateNPCTOBuilding` would
        // put him back.
        std::erase_if(mysteriousNpcs_, [&](const SceneNpcLocatedRecord& npc) { return npc.location == place; });
        const SceneInfoData* scene = getSceneInfo(place.sceneId);
        SceneBuildingRecord* building = scene ? scene->getBuilding(place.buildingId) : nullptr;
        // `getNpc` points into the vector, so the distance from its start is the index: for the
        // third NPC it is 2.
        if (const SceneNpcRecord* npc = building ? building->getNpc(place.npcId) : nullptr)
            building->npcs.erase(building->npcs.begin() + (npc - building->npcs.data()));
    }
    city().refreshBuildings();
}
