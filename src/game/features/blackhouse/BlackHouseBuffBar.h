#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

#include <vector>

class BlackHouseBuffIcon;

// What stays with the player for the rest of the run.
class BlackHouseBuffBar : public StyledSprite {
public:
    void initData(const std::vector<BlackHouseCardRecord>& cards); // in place of what was there
    // Flies from a point of the stage into the next free place.
    void addBuff(const BlackHouseCardRecord& card, Point from, const Callback<void()>& done);
    void land(); // what still flies is there at once, and nobody is called back

private:
    void land(size_t index);
    Point placeOf(size_t index) const;

    std::vector<Ref<BlackHouseBuffIcon>> icons_;
};
