#pragma once
#include "core/ani/FrameAnimation.h"

// The figure of somebody who keeps beside a hero, and stands and runs with the hero.
class FollowerClip : public FrameAnimation {
public:
    int type = 0; // FollowerTypes

    bool load(const std::string& effectName, int priority = 0) override;
    void followAction(int action); // the hero does this now
    // The hero looks to this side now. The index tells the followers of one hero apart.
    virtual void placeByDir(double /*dir*/, int /*index*/) {}
};
