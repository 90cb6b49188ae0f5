#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

#include <array>

// Six reels side by side that show how well the player has practised: the successes come first, then any other faces.
class SixArtsCultureReels : public Sprite, public IMouseBlocker {
public:
    static constexpr int ICONNUM = 6;

    SixArtsCultureReels();

    int cultureState() const { return state_; } // how many successes there are, or will be; -1 before the first throw
    void setCultureState(int successes);        // at once
    // The reels that are no success yet turn, and stop one after the other; then `done` is called. The first throw
    // shows at once.
    void turnTo(int successes, const Callback<void()>& done);
    bool isTurning() const { return turning_ > 0; }

private:
    struct Reel {
        const Ref<Sprite> window = make<Sprite>();
        const Ref<Bitmap> image = make<Bitmap>();
        int face = 0; // where it stands, or will stop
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
