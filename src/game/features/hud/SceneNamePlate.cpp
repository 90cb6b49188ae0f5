/*
 * Loads the scene's name as a picture and centres it over the background once it has arrived.
 */
#include "game/features/hud/SceneNamePlate.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"

SceneNamePlate::SceneNamePlate() : background_(make<SkinBitmap>("main_world")), name_(make<LoadImage>()) {
    add(background_);
    add(name_);
    name_->setY(20);
}

void SceneNamePlate::showSceneName(int sceneId) {
    // The scene's number is joined to the suffix as text, so 12 asks for "120001". Centring waits
    // for the callback because the width depends on the loaded picture.
    name_->load(ResourcePaths::getSceneTextIcon(std::to_string(sceneId) + "0001"), {this, &SceneNamePlate::placeName},
                0, "", {name_.get(), &LoadImage::clear}); // without its picture there is no name, and not the last one
}

void SceneNamePlate::clear() {
    name_->destroy();
}

void SceneNamePlate::placeName() {
    name_->setPosition((background_->width() - name_->width()) / 2, 30);
}

void SceneNamePlate::onClick() {
    controllers().scene().openWorldMap();
}
