#pragma once
#include "core/ui/core/StyledSprite.h"

#include <array>

class SkinBitmap;

// The eight steps of a layer of the sky. An eudemon climbs them all, and comes down again.
class EudemonTalentStepLadder : public StyledSprite {
public:
    static constexpr int STEP_MAX = 8;

    EudemonTalentStepLadder();

    void update(int skyLayer, int step); // the steps 9 to 16 lead down again
    static bool climbs(int step) { return step <= STEP_MAX; }
    static int placeOf(int step) { return climbs(step) ? step : STEP_MAX * 2 + 1 - step; } // 1 to 8

private:
    std::array<Ref<SkinBitmap>, STEP_MAX> steps_;
    const Ref<SkinBitmap> sky_;
    const Ref<SkinBitmap> direction_;
};
