#pragma once
#include "core/ani/FrameAnimation.h"

// An effect clip from the pool. Most are played once:
//
//   Effect::play(*layer, "10017", point, {this, &Battle::onStruck});
//
// One that stays until somebody ends it is fetched, loaded, added, and goes back to the pool with `destroy`.
class Effect : public FrameAnimation, public IDisposable {
    // Only `fetch` has one, so there is no other way to an effect.
    class Token {
        friend Effect;
        Token() {}
    };

public:
    explicit Effect(Token) {}

    // Plays an effect above everything in the container and gives it back to the pool. `done` comes once, never before
    // this returns: when the effect has ended, or soon when it has no id or its file has not come within a second.
    // Whoever ends it early with `destroy`, takes its container away or returns to the start screen hears nothing. The
    // effect is the caller's until `done`, to be moved or turned; after that it may be somebody else's.
    static Ref<Effect> play(Sprite& container, const std::string& id, Point place, const Callback<void()>& done = {},
                            int times = LOOP_ONE);

    using FrameAnimation::play;

    static Ref<Effect> fetch();
    static int getLength(); // how many wait in the pool
    // An effect's id, see ResourcePaths. The priority does not count.
    bool load(const std::string& id, int priority = 0) override;
    void destroy() override; // back to the pool
};
