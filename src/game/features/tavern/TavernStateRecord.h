#pragma once
#include "runtime/base/Bytes.h"

// What a visit to the tavern costs.
struct TavernStateRecord {
    static constexpr int FREE = 1, GOLD = 2; // ways to visit
    static constexpr int COSTS_GOLD = 1;     // a cost type; all other visits are limited by the day

    int operType = 0; // FREE or GOLD
    int costType = 0; // COSTS_GOLD or another
    int costNum = 0;

    static TavernStateRecord read(ByteReader& body) { return {body.readByte(), body.readByte(), body.readInt()}; }
};
