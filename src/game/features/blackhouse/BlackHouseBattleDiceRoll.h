#pragma once
#include "game/features/blackhouse/BlackHouseDiceRoll.h"

// The black dice, with 0 to 2 points each. They are thrown for cards, in fights and on escapes, and `callBackIndex`
// tells these apart when the dice have come to rest.
class BlackHouseBattleDiceRoll : public BlackHouseDiceRoll {
public:
    BlackHouseBattleDiceRoll() : BlackHouseDiceRoll({"blackhouse_black_", 0, 2, 1.0}) {}

    // Throws the dice in a row above a point. False when so many dice cannot show this total: then nothing happens, and
    // `callBack` does not come.
    bool play(int total, int dice, Point centre);
};
