#pragma once
#include "game/features/scene/FollowerClip.h"

// An eudemon, which hovers behind the hero.
class EudemonFollowerClip : public FollowerClip {
public:
    bool load(const std::string& effectName, int priority = 0) override;
    void placeByDir(double dir, int index) override;
};
