#pragma once
#include <string>

struct ItemInstanceRecord;

// What it costs to refine a draug once or in a batch (DraugSiftTypes). Each lock makes it dearer. Gold takes the place
// of the stones that the player has not got.
struct DraugSiftCost {
    int stone = 0;
    int gold = 0;
    int coin = 0;

    static DraugSiftCost of(const ItemInstanceRecord* draug, int siftType, int locks);

    std::string text() const;
    std::string question(int siftType) const;
};
