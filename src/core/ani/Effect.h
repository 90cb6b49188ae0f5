#pragma once
#include "core/ani/FrameAnimation.h"

// An effect clip from the pool.
//
//   const Ref<Effect> effect = Effect::fetch();
//   effect->loopCount = FrameAnimation::LOOP_ONE;
//   effect->completeCallBack = ...;   // mostly destroys it
//   effect->load("10017");
class Effect : public FrameAnimation, public IDisposable {
public:
    static Ref<Effect> fetch();
    bool load(const std::string &id, int priority = 0) override;
    void destroy() override; // back to the pool

private:
    template <class U, class... Args> friend Ref<U> make(Args &&...args);
    Effect() = default;
};
