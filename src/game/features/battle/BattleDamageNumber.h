#pragma once
#include "game/widgets/DigitNumber.h"
#include "runtime/display/Sprite.h"

// A number that rises and fades: what a blow takes, or what a cure gives.
//
//   BattleDamageNumber::play(*layer, -250, {400, 300}, BattleDamageNumber::NEGA);
class BattleDamageNumber : public DigitNumber {
public:
    enum Kind { PLUS, NEGA, CRT, BOSS }; // its digits and its sign
    struct Timing {
        double wait = 0;
        double rise = 1;
        double fade = 0.5;
    };

    explicit BattleDamageNumber(Kind kind);

    // The place is the middle of its lower edge.
    static void play(Sprite& layer, int change, Point place, Kind kind, const Timing& timing);
    static void play(Sprite& layer, int change, Point place, Kind kind) { play(layer, change, place, kind, {}); }
};
