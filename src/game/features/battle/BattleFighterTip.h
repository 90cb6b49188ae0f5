#pragma once
#include "game/features/battle/BattleFighterData.h"

class DisplayObject;

// Tells the player about the fighter on whom he holds a finger: health, morale and skill. All fighters share one tip.
class BattleFighterTip {
public:
    static void show(const DisplayObject& fighter, const BattleFighterData& data);   // below the fighter's feet
    static void update(const DisplayObject& fighter, const BattleFighterData& data); // only while it shows this fighter
    static void hide();
    static void hide(const DisplayObject& fighter); // only when it shows this fighter
};
