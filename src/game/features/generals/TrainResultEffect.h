#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/time/Tween.h"

#include <string>

class BaseTextField;
class Effect;

// Shows what a training has brought: an omen, and a strip that unrolls with the server's words on it. Both go by
// themselves.
class TrainResultEffect : public StyledSprite {
public:
    TrainResultEffect();

    void play(int upCount, const std::string& html); // how many of the three values have not fallen
    void stop();

private:
    void unrolled();

    const Ref<Sprite> strip_ = make<Sprite>();
    const Ref<Shape> window_ = make<Shape>(); // the part of the strip that can be seen
    const Ref<BaseTextField> text_;
    Ref<Effect> omen_; // nothing when none plays
    Tween step_;
};
