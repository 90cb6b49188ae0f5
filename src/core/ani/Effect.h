#pragma once
#include "core/ani/FrameAnimation.h"

// An effect clip from the pool.
//
//   const Ref<Effect> effect = Effect::fetch();
//   effect->loopCount = FrameAnimation::LOOP_ONE;
//   effect->completeCallBack = ...;   // mostly destroys it
//   effect->load("10017");
class Effect : public FrameAnimation, public IDisposable {
    // Only `fetch` has one, so there is no other way to an effect.
    class Token {
        friend Effect;
        Token() {}
    };

public:
    explicit Effect(Token) {}

    static Ref<Effect> fetch();
    static int getLength(); // how many wait in the pool
    // An effect's id, see ResourcePaths. The priority does not count.
    bool load(const std::string& id, int priority = 0) override;
    void destroy() override; // back to the pool
};
