#pragma once
#include "game/features/blackhouse/BlackHouseCounter.h"

// The player's omens. They flash before a ghost comes out of them.
class BlackHouseOmenCounter : public BlackHouseCounter {
public:
    BlackHouseOmenCounter() : BlackHouseCounter("blackhouse_omenicon", {5, 0}) {}

    void flashOmen(const Callback<void()>& done);
    void stopFlash(); // `done` does not come
};
