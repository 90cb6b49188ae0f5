#pragma once
#include "game/features/blackhouse/BlackHouseCounter.h"

// How many black dice somebody has.
class BlackHouseDiceCounter : public BlackHouseCounter {
public:
    BlackHouseDiceCounter() : BlackHouseCounter("blackhouse_sieve", {0, -20}) {}
};
