#pragma once
#include "game/widgets/HeadStrip.h"

// The weapons that the player's generals wear, to choose one for its skill stone. What a tap says is the general.
class SkillStonePetHeadStrip : public HeadStrip {
public:
    void toggle();
};
