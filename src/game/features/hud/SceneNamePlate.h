#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

class LoadImage;
class SkinBitmap;

// The name of the scene in which the player is. A tap opens the map of the world.
class SceneNamePlate : public Sprite, public IClickable {
public:
    SceneNamePlate();

    void showSceneName(int sceneId);
    void clear(); // shows no name
    void onClick() override;

private:
    void placeName();

    const Ref<SkinBitmap> background_;
    const Ref<LoadImage> name_;
};
