#pragma once
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

class PanelLayer;
class SceneBackground;
class Stage;

// The eight layers in which everything is shown, from the bottom up: scenes below the HUD, the HUD, scenes above it,
// windows, effects, scenes above all that, prompts, tips. They also know the scene that is shown now.
class StageLayers : public Object {
public:
    static constexpr int WIN_WIDTH_MIN = 960; // what full windows are laid out for
    static constexpr int WIN_HEIGHT_MIN = 640;
    static constexpr int WIN_WIDTH_MAX = 1024;
    static constexpr int WIN_HEIGHT_MAX = 768;
    static inline int WIN_WIDTH = 960; // the visible window, in design units: centre, align and dim by these
    static inline int WIN_HEIGHT = 640;
    static Rect window() { return {0, 0, double(WIN_WIDTH), double(WIN_HEIGHT)}; }
    static inline int FULL_WIDTH = 960; // the screen, in pixels
    static inline int FULL_HEIGHT = 640;
    static inline int OFFSET_W = 0; // from the left edge of the screen to that of the window, in design units
    static inline int OFFSET_H = 0;

    static inline Stage* stage = nullptr;
    static Ref<Sprite> rootLayout;
    static Ref<Bitmap> drag; // what is being dragged; its source puts the picture in and takes it out

    explicit StageLayers(Stage* stage); // after the window values have been set

    static void clear(); // for the way back to the start screen: closes all windows and empties all layers
    static void setBackGroundLayer(SceneBackground* scene); // above the others of its layer
    void switchScene(SceneBackground* scene, bool clearOld = true);
    SceneBackground* currentScene() const; // none on the start screen

    static PanelLayer& panel();
    static Sprite& effect();
    static Sprite& prompt();
    static Sprite& tip();
    Sprite& ui() const;

    // The window, scene or bar that the object stands in: what one of the layers holds.
    static DisplayObject* placeOf(DisplayObject& object);

    static bool isLarge(); // whether the screen shows more than full windows cover
    // On large screens, darkens what lies beside an overlay and keeps taps from it, as long as the overlay is on the
    // display. To be called when the overlay is there, and again when it has moved.
    static void cover(Sprite& overlay, double alpha = 0.6);
};
