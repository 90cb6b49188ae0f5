#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/scene/SceneIconPointRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;

// A scene on the world map, with its picture, its name and the guild that holds it. A tap sends the hero there.
class WorldMapCityIcon : public Sprite, public IClickable, public ILongPressTip, public IDisposable {
public:
    WorldMapCityIcon();
    static Ref<WorldMapCityIcon> fetch(); // from the pool

    void setData(const Ref<SceneIconPointRecord>& scene);

    void onClick() override;
    void showLongPressTip() override {}
    void hideLongPressTip() override {}
    void destroy() override; // back to the pool

private:
    Ref<SceneIconPointRecord> data_;
    const Ref<LoadImage> icon_;
    const Ref<LoadImage> name_;
    const Ref<BaseTextField> cityText_;
};
