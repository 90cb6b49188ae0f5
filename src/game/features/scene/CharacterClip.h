#pragma once
#include "core/ani/FrameAnimation.h"

// The figure of a person: the hero, a fighter or an NPC. The origin is between the feet.
class CharacterClip : public FrameAnimation, public IDisposable {
public:
    // Loads the animation of a character; until it has come, a shadow stands there. False when nothing is to be loaded.
    bool load(const std::string& name, int priority = 0) override;
    void destroy() override { FrameAnimation::destroy(); }
};
