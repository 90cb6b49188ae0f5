/*
 * Draws the world map with an icon for each scene and, outside the cover edition, a hero above
 * them. layoutScenes replaces the icons and announces the current scene by CLICK_SCENE, which
 * WorldMapView answers by placing the hero there. The hero may be null, so the methods that use
 * him test for him first.
 */
#include "game/features/scene/WorldMapSceneLayer.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/scene/SceneController.h"
#include "game/features/scene/WorldMapCityIcon.h"
#include "game/frame/ControllerRegistry.h"
#include "mobile/MobilePlatformUtils.h"

WorldMapSceneLayer::WorldMapSceneLayer() : hero_(MobilePlatformUtils::COVER_OBRX() ? nullptr : make<HeroAvatar>()) {
    id = SceneTypeIds::WORLDMAP;
    layerType = SceneTypeIds::TOP;
    // The hero takes the index that frontLayer has now, so he comes directly beneath it.
    if (hero_)
        addAt(hero_, indexOf(frontLayer));
    addExitButton([] { NotificationBus::sendNotification(NotificationIds::EXIT_WORLDMAP); });
}

HeroAvatar* WorldMapSceneLayer::hero() const {
    return hero_;
}

void WorldMapSceneLayer::layoutScenes(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes) {
    clearItems();
    for (const Ref<SceneIconPointRecord>& scene : scenes) {
        const Ref<WorldMapCityIcon> icon = WorldMapCityIcon::fetch();
        icon->setData(scene);
        addItem(icon);
        if (scene->id == currentSceneId)
            NotificationBus::sendNotification(NotificationIds::CLICK_SCENE, scene);
    }
}

void WorldMapSceneLayer::loadHero(const std::string& bodyImg) {
    if (!hero_)
        return;
    hero_->setVisible(true);
    hero_->load(bodyImg);
    hero_->setActionType(HeroAvatar::STAND);
}

void WorldMapSceneLayer::show() {
    if (hero_)
        hero_->play();
}

void WorldMapSceneLayer::leave() {
    // heroStopped is called only if stopRunning returns true, so leaving without a hero reports
    // nothing.
    if (hero_ && hero_->stopRunning())
        controllers().scene().way().heroStopped();
}

void WorldMapSceneLayer::clear() { // the signs stay for the next time
    removeFromParent();
    if (hero_)
        hero_->stop();
}
