#pragma once
#include "runtime/display/Sprite.h"

#include <string>

// The name of a skill. It pops up beside the fighter who uses the skill, stays for a second and bursts.
class BattleFloatText {
public:
    static void play(Sprite& layer, const std::string& text, Point place, bool toTheRight);
};
