/*
 * Opens the world map, remembers the scene where the hero stands and takes him to the one that is
 * tapped. The work is driven by notifications: CLICK_SCENE places him at once, MOVE_SCENE lets him
 * run, and EXIT_WORLDMAP breaks the run off. Both a finished run and a move without a run end in
 * enter, which either refreshes the city or enters the new scene. currScene_ changes only in
 * showInfo and enter, so a run that is broken off leaves it as it was.
 */
#include "game/features/scene/WorldMapView.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/scene/NpcGroupPanel.h"
#include "game/features/scene/SceneController.h"
#include "game/features/scene/SceneIconPointRecord.h"
#include "game/features/scene/WorldMapSceneLayer.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// Where the hero stands at a scene.
Point placeAt(const SceneIconPointRecord& scene) {
    // A scene at (100, 200) gives (150, 220).
    return {scene.x + 50.0, scene.y + 20.0};
}

} // namespace

WorldMapView::WorldMapView() : worldMap_(make<WorldMapSceneLayer>()) {
    NotificationBus::subscribeNotification(NotificationIds::EXIT_WORLDMAP, {this, &WorldMapView::onExitWorldMap});
    NotificationBus::subscribeNotification(NotificationIds::CLICK_SCENE, {this, &WorldMapView::setCurrentScene});
    NotificationBus::subscribeNotification(NotificationIds::MOVE_SCENE, {this, &WorldMapView::moveHeroToScene});
}

WorldMapView::~WorldMapView() = default;

bool WorldMapView::isOpen() const {
    return worldMap_->parent();
}

void WorldMapView::showInfo(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes) {
    currScene_ = currentSceneId;
    // Ends a run that is still under way before layoutScenes places the hero anew through
    // setCurrentScene.
    worldMap_->leave();
    worldMap_->layoutScenes(currentSceneId, scenes);
    worldMap_->loadHero(controllers().pet().getBodyImage());
    show();
}

void WorldMapView::show() {
    worldMap_->loadBackground(ResourcePaths::WORLDMAP);
    views().changeScene(worldMap_);
    controllers().eudemon().updateEudemonFollower(
        worldMap_->hero(), controllers().playerProps().playerPropMap[GamePropertyKeys::EUDEMON_IMG].toText());
}

void WorldMapView::close() {
    views().leaveScene(worldMap_);
}

void WorldMapView::clear() {
    worldMap_->leave(); // a running hero would arrive once more
}

void WorldMapView::setCurrentScene(const Notification& click) {
    if (HeroAvatar* hero = worldMap_->hero())
        hero->setPosition(placeAt(*click.body.object<SceneIconPointRecord>()));
}

void WorldMapView::moveHeroToScene(const Notification& move) {
    const Ref<SceneIconPointRecord> scene = move.body.object<SceneIconPointRecord>();
    if (!scene)
        return;
    // args[0] may hold a callback for the arrival, and args[1] may be "auto". Without "auto" the
    // scene controller's leaveWorldMap runs before the hero sets out; with it, that call is left
    // out.
    const auto* arrival = move.args.empty() ? nullptr : move.args[0].as<Callback<void()>>();
    const Callback<void()> arrived = arrival ? *arrival : nullptr;
    if (move.args.size() < 2 || !(move.args[1] == "auto"))
        controllers().scene().leaveWorldMap();
    views().npcGroup.close();

    HeroAvatar* hero = worldMap_->hero();
    // Without a hero, or when he is at the scene already, there is no run to wait for.
    if (!hero || scene->id == currScene_)
        return enter(scene, arrived);
    // The lambda has its own copies of scene and arrived, because the run can end after this
    // method has returned.
    hero->runTo(placeAt(*scene), {double(scene->x), double(scene->y)},
                {this, [this, scene, arrived] { enter(scene, arrived); }});
}

void WorldMapView::enter(const Ref<SceneIconPointRecord>& scene, const Callback<void()>& arrived) {
    SceneController& scenes = controllers().scene();
    // If isShut says yes, even the current scene goes through enterScene again. arrived is called
    // only on that lower path.
    if (scene->id == currScene_ && !scenes.isShut(scene->id)) {
        views().city().refresh();
        return scenes.way().heroStopped();
    }
    currScene_ = scene->id;
    scenes.enterScene(scene->id);
    arrived();
}

void WorldMapView::onExitWorldMap() {
    worldMap_->leave();
    views().city().refresh(); // the hero is still where he began to run
    controllers().scene().leaveWorldMap();
}
