#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

#include <array>

// Six reels side by side that show how well the player has practised. The successes come first, then any other faces.
class SixArtsCultureReels : public Sprite, public IMouseBlocker {
public:
    static constexpr int ICONNUM = 6;

    SixArtsCultureReels();

    int cultureState() const { return state_; } // the successes once all reels stand; -1 before the first throw
    void setCultureState(int successes);        // shows them at once
    // Turns the reels that are no success yet. They stop one after the other, and then `done` is called. The first
    // throw is shown at once.
    void turnTo(int successes, const Callback<void()>& done);
    bool isTurning() const { return turning_ > 0; }

private:
    struct Reel {
        const Ref<Sprite> window = make<Sprite>();
        const Ref<Bitmap> image = make<Bitmap>();
        int face = 0; // the face that shows, or will when the reel stops
    };

    void showFace(Reel& reel, int face);
    void turn(Reel& reel, int faces);
    void stop();
    void onStopped();

    std::array<Reel, ICONNUM> reels_;
    int state_ = -1;
    int turning_ = 0;
    Callback<void()> done_;
};
