#pragma once
#include "core/mvc/IView.h"
#include "runtime/base/Callback.h"

#include <vector>

class WorldMapSceneLayer;
struct Notification;
struct SceneIconPointRecord;

// The map of the world. The hero runs to the scene that the player touches, and enters it.
class WorldMapView : public IView {
public:
    WorldMapView();
    ~WorldMapView() override;

    bool isOpen() const; // also while a battle covers the map
    void showInfo(int currentSceneId, const std::vector<Ref<SceneIconPointRecord>>& scenes);
    void show() override;
    void close() override;
    void clear() override;

private:
    void setCurrentScene(const Notification& click);
    void moveHeroToScene(const Notification& move);
    void enter(const Ref<SceneIconPointRecord>& scene, const Callback<void()>& arrived);
    void onExitWorldMap();

    const Ref<WorldMapSceneLayer> worldMap_;
    int currScene_ = -1; // where the hero stands
};
