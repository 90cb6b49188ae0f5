#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>

class LoadImage;

// The base of every full-screen scene: the city, battles, activities. It is laid out for a map of 1200 x 768 whose
// middle lies in the middle of the window. The constructor of a scene sets `id` and `layerType` and adds what it shows.
class SceneBackground : public Sprite, public IMouseBlocker, public IClickable {
public:
    SceneBackground();

    int id = -1;                                    // SceneTypeIds::CITY ...
    int layerType = 0;                              // SceneTypeIds::BOTTOM, TOP or MIDDLE: what it covers
    const Ref<Sprite> offsetLayer = make<Sprite>(); // buttons and panels, from the window's top left corner
    const Ref<Sprite> itemLayer = make<Sprite>();   // figures, markers, effects: gone when the scene is cleared

    virtual void show() {}  // it has become the current scene
    virtual void leave() {} // it is no more, though it may stay below the next one: what moves in it must not arrive
    // Loads the map. BG_READY with the scene's id says that it is there, or that it cannot be had. The map that is
    // shown already loads and says nothing.
    void loadBackground(const std::string& mapName);
    virtual void clear(); // leaves its layer, without its items
    void clearItems();
    virtual void relayout() {}
    virtual void destroy() {}
    void onClick() override; // a tap on the ground

protected:
    void addItem(DisplayObject* object); // only an IDisposable one; on top
    void adjustLayout();

    const Ref<LoadImage> bg;

private:
    void drawGround();
    void sendReady();
};
