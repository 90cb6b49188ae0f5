#pragma once
#include "game/features/blackhouse/BlackHouseDiceRoll.h"

// The black dice, with 0 to 2 points each: for cards, fights and escapes. Whoever throws them says with `callBackIndex`
// what he wants to be told afterwards.
class BlackHouseBattleDiceRoll : public BlackHouseDiceRoll {
public:
    BlackHouseBattleDiceRoll() : BlackHouseDiceRoll({"blackhouse_black_", 0, 2, 1.0}) {}

    // In a row above a point. False when no such dice can be thrown: nothing happens then, and `callBack` does not
    // come.
    bool play(int total, int dice, Point centre);
};
