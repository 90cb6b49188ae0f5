/*
 * Shows one scene of the world map as a picture with two captions, and turns a tap into a
 * MOVE_SCENE notification that carries the scene's record. Icons come from a pool, are filled by
 * setData, and are emptied by destroy before they go back.
 */
#include "game/features/scene/WorldMapCityIcon.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Pool.h"

namespace {

Pool<WorldMapCityIcon> pool;

} // namespace

WorldMapCityIcon::WorldMapCityIcon()
    : icon_(make<LoadImage>()), name_(make<LoadImage>()), cityText_(BaseTextField::styled("SceneItemName")) {
    icon_->setStyleName("SceneItemicon");
    name_->setStyleName("SceneItemName");
    add(icon_);
    add(name_);
    add(cityText_);
}

Ref<WorldMapCityIcon> WorldMapCityIcon::fetch() {
    return pool.fetch();
}

void WorldMapCityIcon::setData(const Ref<SceneIconPointRecord>& scene) {
    data_ = scene;
    if (!scene) {
        icon_->destroy();
        name_->destroy();
        return cityText_->fitText("");
    }
    icon_->load(ResourcePaths::getSceneIcon(scene->icon));
    cityText_->fitText(scene->cityDesc());
    // Keeps the middle of the text near x = 45: a width of 30 gives (50 - 30) / 2 + 20 = 30.
    // fitText comes first because the width is that of the new text.
    cityText_->setPosition((50 - cityText_->textWidth()) / 2 + 20, 70);
    cityText_->setTextColor(QualityColors::GREEN);
    name_->load(ResourcePaths::getSceneTextIcon(std::to_string(scene->id) + "000"));
    setPosition(scene->x, scene->y);
}

void WorldMapCityIcon::onClick() {
    NotificationBus::sendNotification(NotificationIds::MOVE_SCENE, data_);
}

void WorldMapCityIcon::destroy() {
    // The parent may hold the last other reference, so this one keeps the icon alive until the
    // pool has it.
    const Ref<WorldMapCityIcon> keep = this;
    setData(nullptr);
    removeFromParent();
    pool.release(keep);
}
