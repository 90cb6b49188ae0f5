#pragma once
#include "game/widgets/PriceQuestion.h"

#include <string>

struct ItemInstanceRecord;

// What it costs to refine a draug once or in a batch (DraugSiftTypes). Each locked line makes it dearer. For stones
// that the player has not got, he pays gold.
struct DraugSiftCost {
    int stone = 0;
    int gold = 0;
    int coin = 0;

    static DraugSiftCost of(const ItemInstanceRecord* draug, int siftType, int locks);

    // The question with the price in it, and the request that a yes sends through `sift`.
    using Sift = Callback<void(int bagId, int index, int siftType)>;
    static Offer offer(const ItemInstanceRecord& draug, int siftType, int locks, const Sift& sift);

    std::string text() const;

private:
    std::string question(int siftType) const;
};
