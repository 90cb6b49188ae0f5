#pragma once
#include "core/ani/FrameAnimation.h"

// A person: the hero, a fighter, an NPC. Its origin is between the feet.
class CharacterClip : public FrameAnimation, public IDisposable {
public:
    // The name of a character's animation. Until that has arrived, a shadow stands in. Whether it began to load.
    bool load(const std::string& name, int priority = 0) override;
    void destroy() override { FrameAnimation::destroy(); }
};
