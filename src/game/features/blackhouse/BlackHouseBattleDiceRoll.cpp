/*
 * Checks that the dice can show the total, then lays out their places and starts the roll.
 */
#include "game/features/blackhouse/BlackHouseBattleDiceRoll.h"

#include "runtime/base/Numbers.h"

namespace {

constexpr double STEP = 70; // from die to die
constexpr double ABOVE = 120;

} // namespace

bool BlackHouseBattleDiceRoll::play(int total, int dice, Point centre) {
    if (!isPossible(total, dice))
        return false;
    // Three dice around x = 400 start at 295 and stand at 295, 365 and 435.
    const int left = toInt(centre.x - dice / 2.0 * STEP);
    std::vector<Point> places;
    for (int i = 0; i < dice; ++i)
        places.push_back({left + i * STEP, centre.y - ABOVE});
    roll(total, places);
    return true;
}
