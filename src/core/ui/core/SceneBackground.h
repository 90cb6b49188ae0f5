#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/mvc/Subscriptions.h"
#include "runtime/display/Sprite.h"

#include <concepts>
#include <string>

class Button;
class LoadImage;

// The base of every full-screen scene: the city, battles, activities. It is laid out for a map of 1200 x 768 whose
// middle lies in the middle of the window. This is a whole one:
//
//   class ArenaScene : public SceneBackground {
//   public:
//       ArenaScene() {
//           id = SceneTypeIds::ARENA;
//           layerType = SceneTypeIds::MIDDLE;
//           addExitButton({this, [this] { views().leaveScene(this); }});
//       }
//       void show() override {
//           loadBackground("arena");
//           const auto guard = make<HeroAvatar>();
//           guard->load("10001");
//           guard->setPosition(600, 400); // on the map
//           addItem(guard);
//       }
//   };
//
// The view that leads the player there keeps it in a `const Ref<ArenaScene>`:
//
//   views().changeScene(scene_);
//   scene_->heard.clear(); // the player may have been here already
//   scene_->heard.add(NotificationIds::DAILY_UPDATE, {this, &ArenaMapView::refreshTimes});
class SceneBackground : public Sprite, public IMouseBlocker, public IClickable {
public:
    SceneBackground();

    int id = -1;       // SceneTypeIds::CITY ...
    int layerType = 0; // SceneTypeIds::BOTTOM, TOP or MIDDLE: what it covers
    // From the bottom up. The first and the last begin in the window's top left corner, the items in the map's.
    const Ref<Sprite> offsetLayer = make<Sprite>(); // panels below the figures
    const Ref<Sprite> itemLayer = make<Sprite>();   // figures, markers, effects: gone when the scene is cleared
    const Ref<Sprite> frontLayer = make<Sprite>();  // titles and buttons above them

    virtual void show() {}  // the scene has become the current one
    virtual void leave() {} // another scene covers this one or replaces it, so whatever moves here has to stop
    // Loads the map. BG_READY with the scene's id says once that it is there, or that it cannot be had for now. The map
    // that is shown already loads and says nothing.
    void loadBackground(const std::string& mapName);
    // The scene leaves its layer, loses its items and tells its view. An override tidies up first, and then calls this.
    virtual void clear();
    void clearItems();
    virtual void relayout() {}
    virtual void destroy() {}
    void onClick() override; // a tap on the ground

    // ---- For the view. A scene is gone when it has left the row of scenes, so not below a battle.

    Callback<void()> goneCallBack;
    Subscriptions heard; // what the view hears of the game until the scene is gone

protected:
    // On top of the items. What has to stay when the scene is cleared is no item.
    template <std::derived_from<IDisposable> Item> void addItem(const Ref<Item>& item) { putOnTop(item); }
    void loadPicture(const std::string& path);             // the same for a landscape that is not among the maps
    Button& addExitButton(const Callback<void()>& tapped); // in the window's upper right corner
    void adjustLayout();
    void setMapSaturation(double amount); // -100 is grey, 0 as it was painted

    const Ref<LoadImage> bg;

private:
    void putOnTop(DisplayObject* item);
    void sendReady();

    bool isReady_ = false;
    const Ref<Sprite> sides_ = make<Sprite>(); // how the map goes on around it on large screens
};
