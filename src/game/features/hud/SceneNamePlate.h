#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

class LoadImage;
class SkinBitmap;

// Says where the player is. A tap opens the map of the world.
class SceneNamePlate : public Sprite, public IClickable {
public:
    SceneNamePlate();

    void showSceneName(int sceneId);
    void clear(); // for the next player
    void onClick() override;

private:
    void placeName();

    const Ref<SkinBitmap> background_;
    const Ref<LoadImage> name_;
};
