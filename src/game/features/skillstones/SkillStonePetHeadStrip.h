#pragma once
#include "game/widgets/HeadStrip.h"

// The weapons that the player's generals wear, to choose one for its skill stone. A tap on a weapon says SELECT_PET
// with the general who wears it.
class SkillStonePetHeadStrip : public HeadStrip {
public:
    void toggle();
};
