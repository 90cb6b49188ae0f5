#pragma once
#include "runtime/display/Sprite.h"

#include <string>

// The name of a skill that pops up beside whoever uses it, stays for a second and bursts.
class BattleFloatText {
public:
    static void play(Sprite& layer, const std::string& text, Point place, bool toTheRight);
};
