#pragma once
#include "core/ani/FrameAnimation.h"

// Somebody who keeps beside a hero and does what he does.
class FollowerClip : public FrameAnimation {
public:
    int type = 0; // FollowerTypes

    bool load(const std::string& effectName, int priority = 0) override;
    void followAction(int action);                            // stands or runs with the hero
    virtual void placeByDir(double /*dir*/, int /*index*/) {} // beside a hero who looks that way
};
