#pragma once
#include "runtime/display/Geometry.h"

#include <string>

class Sprite;

// Plays the word or mark that tells how a fighter takes a blow: once, and then it fades away.
struct BattleEffectPlayer {
    // The place is that of the fighter's feet, or above them. -1 mirrors the effect.
    static void play(Sprite& layer, const std::string& effect, Point place, double dir = 1);
};
