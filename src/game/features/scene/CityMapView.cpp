/*
 * Runs the city scene: it enters a city, lays out its buildings and lets the hero run between
 * them. Taps on buildings and the automatic way both arrive as MOVE_BUILDING, lead through
 * moveToBuilding to onArrive, and there open a function, list the people or ask the server.
 * currBuilding_ is the building where the hero stands, or -1 while he runs and before a scene is
 * laid out. The holy city has a view of its own, to which refresh and show hand over.
 */
#include "game/features/scene/CityMapView.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/mission/MissionController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/scene/AutoPathTipIndicator.h"
#include "game/features/scene/CitySceneLayer.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/scene/NpcGroupPanel.h"
#include "game/features/scene/SceneController.h"
#include "game/features/scene/SceneMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/OperationAvailability.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

// Where the hero stands at a building.
Point placeAt(const SceneBuildingRecord& building) {
    return {double(building.x), building.y - 10.0};
}

std::string ownProperty(int key) {
    return controllers().playerProps().playerPropMap[key].toText();
}

std::string heroBody() {
    return controllers().pet().getBodyImage();
}

} // namespace

CityMapView::CityMapView() : map_(make<CitySceneLayer>()), pathTip_(make<AutoPathTipIndicator>()) {
    // Both callbacks come from the layer: one puts the hero at the selected building, the other
    // brings the followers up to date when the layer is shown.
    map_->selectBuildingCallBack = {this, &CityMapView::placeHero};
    map_->showCallBack = {this, &CityMapView::refreshFollowers};
    NotificationBus::subscribeNotification(NotificationIds::MOVE_BUILDING, {this, &CityMapView::moveToBuilding});
    NotificationBus::subscribeNotification(NotificationIds::CLICK_NPC, {this, &CityMapView::clickNpcHandler});
    NotificationBus::subscribeNotification(NotificationIds::EXITCITY, {this, &CityMapView::exitCity});
    NotificationBus::subscribeNotification(NotificationIds::PROP_CHANGE, {this, &CityMapView::propChangeHandler});
}

CityMapView::~CityMapView() = default;

void CityMapView::setCurrentSceneId(int sceneId) {
    moveTo(sceneId, false);
    refresh();
}

void CityMapView::moveToHolyCity() {
    // Only notes the new place; the holy city appears with the next refresh or show.
    moveTo(SceneTypeIds::HEGEMONCITY, true);
}

void CityMapView::moveTo(int sceneId, bool isHolyCity) {
    // Practice goes on when the same city is set again. An id of -1 means that no scene has been
    // set yet, so there is nothing to stop.
    if (currentSceneId_ != -1 && currentSceneId_ != sceneId)
        controllers().practice().stopPractice();
    currentSceneId_ = sceneId;
    isInHolyCity_ = isHolyCity;
    // Lets showScene put the hero at the default building, since an id from the previous city
    // means nothing here.
    currBuilding_ = -1;
}

void CityMapView::refresh() {
    if (isInHolyCity_)
        return views().hegemonyCity().refreshScene();
    // The server is told first, but the scene is drawn from what the controller knows now, without
    // waiting for an answer.
    SceneMessages::CG_ENTER_SCENE(currentSceneId_, 0);
    showScene(controllers().scene().getSceneInfo(currentSceneId_));
}

void CityMapView::showScene(const Ref<SceneInfoData>& scene) {
    // The layer is changed even when the scene's data is not known; then the buildings and the
    // hero stay as they were.
    show();
    if (!scene)
        return;
    buildings_ = scene->buildings;
    map_->loadBackground(scene->mapImg);
    views().mainHud().setSceneName(currentSceneId_);
    // A hero who already stands at a building keeps his place when the same city is shown again.
    if (currBuilding_ == -1)
        currBuilding_ = scene->defaultBuildingId;
    map_->layoutBuildings(buildings_, currBuilding_);
    map_->loadHero(heroBody());
    isHeroInit_ = true;
}

void CityMapView::show() {
    if (isInHolyCity_)
        return views().hegemonyCity().refreshScene();
    views().changeScene(map_);
}

void CityMapView::clear() {
    map_->leave(); // a running hero would arrive once more
}

void CityMapView::refreshBuildings() {
    // The holy city has no buildings on this map, so nothing is laid out for it.
    const SceneInfoData* scene = isInHolyCity_ ? nullptr : controllers().scene().getSceneInfo(currentSceneId_);
    if (scene)
        map_->layoutBuildings(scene->buildings, currBuilding_);
}

void CityMapView::placeHero(SceneBuildingRecord& building) {
    curData_ = &building;
    if (HeroAvatar* hero = map_->hero())
        hero->setPosition(placeAt(building));
}

void CityMapView::moveToBuilding(const Notification& move) {
    const Ref<SceneBuildingRecord> building = move.body.object<SceneBuildingRecord>();
    if (!building)
        return;
    controllers().practice().stopPractice();
    curData_ = building;
    views().npcDialog.close();
    HeroAvatar* hero = map_->hero();
    // Without a hero there is no run that could end, so the building counts as reached at once, as
    // it does when he stands there already.
    if (!hero || building->id == currBuilding_)
        return onArrive(building);
    // While he runs he is at no building. If the old id stayed, a tap on the building he has just
    // left would count as an arrival and not turn him round.
    currBuilding_ = -1;
    // The callback holds its own reference, so the record lasts until he arrives even if the
    // scene's list is replaced meanwhile.
    hero->runTo(placeAt(*building), {double(building->x), double(building->y)},
                {this, [this, building] { onArrive(building); }});
}

void CityMapView::onArrive(const Ref<SceneBuildingRecord>& building) {
    currBuilding_ = building->id;
    // Reported before anything opens, so that the automatic way knows of the arrival first.
    controllers().scene().way().buildingReached();
    // UNKNOWN lets the player choose among the people of the building, DECLINED leaves the
    // decision to the server. Other results need nothing more here.
    switch (OperationAvailability::canOper(building->functionId, building->funcParam)) {
    case OperationAvailability::UNKNOWN:
        views().npcGroup().setNpcs(building->npcs);
        break;
    case OperationAvailability::DECLINED:
        SceneMessages::CG_CLICK_BUILDING(building->id);
        break;
    }
    showPathTip(false);
}

void CityMapView::walkToTarget(int targetId, int buildingId, int kind) {
    SceneController& scenes = controllers().scene();
    // A call that comes after the player has ended the automatic way must not move the hero.
    if (!scenes.findingWay())
        return;
    // Already there, with the city in view: the run is skipped and the target opened directly, as
    // a list of missions or as a talk.
    if (buildingId == currBuilding_ && views().curSceneType == SceneTypeIds::CITY) {
        if (kind == SceneTypeIds::FIND_PATH_MISSION)
            controllers().mission().loadMissionList(currentSceneId_);
        else
            NotificationBus::sendNotification(NotificationIds::CLICK_NPC, targetId);
        return showPathTip(false);
    }
    const Ref<SceneInfoData> scene = scenes.getSceneInfo(currentSceneId_);
    // An unknown scene is treated like a missing building: the hero cannot run, and the automatic
    // way is told that he stopped.
    if (const Ref<SceneBuildingRecord> building = scene ? scene->getBuilding(buildingId) : nullptr)
        NotificationBus::sendNotification(NotificationIds::MOVE_BUILDING, building);
    else
        scenes.way().heroStopped(); // the building is in another city
}

void CityMapView::clickNpcHandler(const Notification& click) {
    controllers().scene().endWay(); // else the next list of missions would send the hero there again
    views().npcGroup.close();
    SceneMessages::CG_CLICK_NPC(click.body.toInt());
}

void CityMapView::exitCity() {
    if (currentSceneId_ != -1)
        SceneMessages::CG_LEAVE_SCENE(currentSceneId_);
}

void CityMapView::propChangeHandler() {
    const PlayerPropertyController& props = controllers().playerProps();
    HeroAvatar* hero = map_->hero();
    // The picture is loaded again only when one of these two has changed, as the notification also
    // comes for other properties.
    if (hero && (props.hasChanged(GamePropertyKeys::BODY_IMG) || props.hasChanged(GamePropertyKeys::FASHION_BODY)))
        hero->load(heroBody());
}

HeroAvatar* CityMapView::hero() {
    // Somebody may want the hero before a city has been shown. He is then loaded here once, and
    // showScene sets the same flag.
    if (!isHeroInit_) {
        isHeroInit_ = true;
        map_->loadHero(heroBody());
    }
    refreshFollowers();
    return map_->hero();
}

void CityMapView::setPracticeState(bool practising) {
    if (HeroAvatar* hero = map_->hero())
        hero->setTopState(practising ? 1 : 0);
}

void CityMapView::refreshFollowers() {
    refreshBeautyFollower();
    refreshEudemonFollower();
}

void CityMapView::refreshBeautyFollower() {
    // The layer's hero is passed directly; calling hero() here would lead back into
    // refreshFollowers without end.
    controllers().beauty().updateBeautyFollower(map_->hero(), ownProperty(GamePropertyKeys::BEAUTY_BODY));
}

void CityMapView::refreshEudemonFollower() {
    controllers().eudemon().updateEudemonFollower(map_->hero(), ownProperty(GamePropertyKeys::EUDEMON_IMG));
}

void CityMapView::refreshQuestMarks() {
    map_->refreshQuestMarks();
}

void CityMapView::playEffect(const std::string& effectName, int times, bool centred) {
    map_->playEffect(effectName, times, centred);
}

void CityMapView::clickFunctionBuilding() {
    // The first building without people is taken as the one with a function. The list is that of
    // the last scene shown, and the hero does not run there.
    const auto found = std::ranges::find_if(
        buildings_, [](const Ref<SceneBuildingRecord>& building) { return building->npcs.empty(); });
    if (found != buildings_.end())
        SceneMessages::CG_CLICK_BUILDING((*found)->id);
}

void CityMapView::showPathTip(bool show) {
    // Closing is harmless when the tip was not shown, so onArrive does it after each arrival,
    // automatic or not.
    show ? pathTip_->show() : pathTip_->close();
}
