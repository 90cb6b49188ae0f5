#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class Effect;

// The eudemon that helps one side. It moves in a lower corner of the screen for the whole battle.
class BattleEudemonEffect : public Sprite {
public:
    explicit BattleEudemonEffect(bool isRight) : isRight_(isRight) {}

    void playEudemon(const std::string& effect); // an empty one: no eudemon helps

private:
    const bool isRight_;
    Ref<Effect> effect_;
};
