#pragma once
#include "game/features/blackhouse/BlackHouseCounter.h"

// How many omens the player has. The counter flashes before a ghost comes out of it.
class BlackHouseOmenCounter : public BlackHouseCounter {
public:
    BlackHouseOmenCounter() : BlackHouseCounter("blackhouse_omenicon", {5, 0}) {}

    void flashOmen(const Callback<void()>& done);
    void stopFlash(); // `done` does not come
};
