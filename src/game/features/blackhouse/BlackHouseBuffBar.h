#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

#include <vector>

class BlackHouseBuffIcon;

// The row of charms and frights that stay with the player for the rest of the run.
class BlackHouseBuffBar : public StyledSprite {
public:
    void initData(const std::vector<BlackHouseCardRecord>& cards); // replaces all icons
    // A new icon flies from a point of the stage into the next free place.
    void addBuff(const BlackHouseCardRecord& card, Point from, const Callback<void()>& done);
    void land(); // puts flying icons into their places at once; their `done` does not come

private:
    void land(size_t index);
    Point placeOf(size_t index) const;

    std::vector<Ref<BlackHouseBuffIcon>> icons_;
};
