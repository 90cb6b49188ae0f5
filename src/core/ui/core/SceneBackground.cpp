/*
 * Stacks a scene from mirrored sides, map, lower panels, items and front layer, and centres the
 * whole on the window. Each request for a picture ends in sendReady, whether it loads, fails or
 * has an empty path. Taking the scene down removes it from its layer, destroys its items, drops
 * its subscriptions and then tells the owner.
 */
#include "core/ui/core/SceneBackground.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/load/LoadPaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/MirroredSides.h"
#include "core/utils/ColorMatrixUtil.h"
#include "core/utils/DisplayUtil.h"

SceneBackground::SceneBackground() : bg(make<LoadImage>()) {
    setTakesPointer(false); // taps find the scene by its ground
    drawing().fill(0).rect({0, 0, SceneTypeIds::BACKGROUND_WIDTH, SceneTypeIds::BACKGROUND_HEIGHT});
    sides_->setTakesPointer(false);
    add(sides_);
    bg->setStyleName("BackGround");
    add(bg);
    add(offsetLayer);
    ScreenAlign::setOffset(offsetLayer);
    add(itemLayer);
    add(frontLayer);
    ScreenAlign::setOffset(frontLayer);
    adjustLayout();
}

// In a window smaller than the map the position is negative: 960 x 640 gives -120 and -64, so the
// map is cut equally on opposite sides.
void SceneBackground::adjustLayout() {
    setPosition((StageLayers::WIN_WIDTH - SceneTypeIds::BACKGROUND_WIDTH) / 2.0,
                (StageLayers::WIN_HEIGHT - SceneTypeIds::BACKGROUND_HEIGHT) / 2.0);
}

void SceneBackground::loadBackground(const std::string& mapName) {
    if (!mapName.empty())
        loadPicture(ResourcePaths::getMapPath(mapName));
}

void SceneBackground::loadPicture(const std::string& path) {
    isReady_ = false;
    if (path.empty()) // there is nothing to load
        return sendReady();
    // The sides are painted from the map, so this has to wait until bg holds it. Clearing first
    // removes the sides of the map before.
    const auto loaded = [this] {
        sides_->drawing().clear();
        drawMirroredSides(*sides_, *bg);
        sendReady();
    };
    // If the picture arrives after a failure, the first callback still draws it, but sendReady
    // stays silent because the flag is already set.
    const auto failed = [this] { // the map may still come
        bg->clear();
        sides_->drawing().clear();
        sendReady();
    };
    bg->load(path, {this, loaded}, LoadConstants::MAP_PRIORITY, "", {this, failed});
}

void SceneBackground::sendReady() {
    // The flag is set before the notification goes out, so a listener that loads another picture
    // at once can lower it again and get its own BG_READY.
    if (!std::exchange(isReady_, true))
        NotificationBus::sendNotification(NotificationIds::BG_READY, id);
}

void SceneBackground::setMapSaturation(double amount) {
    // The sides get the same change as the map, or the seam between them would show.
    for (DisplayObject* part : {static_cast<DisplayObject*>(bg.get()), static_cast<DisplayObject*>(sides_.get())})
        ColorMatrixUtil::adjustSaturation(part, amount, amount != 0);
}

void SceneBackground::putOnTop(DisplayObject* item) {
    DisplayUtil::bringToFront(itemLayer, item);
}

Button& SceneBackground::addExitButton(const Callback<void()>& tapped) {
    const auto button = make<Button>("", "component_close_btn_down", "component_close_btn_up",
                                     "component_close_btn_light", "component_close_btn_disable");
    button->setPosition(StageLayers::WIN_WIDTH - button->width() - 5, 5);
    button->clickCallBack = tapped;
    frontLayer->add(button);
    // The front layer keeps the button alive after the local Ref is gone, so the reference holds
    // while the button stays there.
    return *button;
}

void SceneBackground::clear() {
    // Leaving the layer or the owner's callback may drop the last other Ref; without this one the
    // scene could be deleted before the function ends.
    const Ref<SceneBackground> keep(this);
    removeFromParent();
    clearItems();
    heard.clear();
    goneCallBack();
}

// Goes from the topmost item down. Children that are not IDisposable stay in the layer.
void SceneBackground::clearItems() {
    const auto items = itemLayer->children(); // a copy, since items leave while we walk
    for (auto item = items.rbegin(); item != items.rend(); ++item)
        if (const Ref<IDisposable> disposable = item->as<IDisposable>())
            disposable->destroy();
}

void SceneBackground::onClick() {
    PopupMenu::hide();
}
