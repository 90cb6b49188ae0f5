#pragma once
#include "game/features/battle/BattleFighterData.h"

class DisplayObject;

// What one learns of a fighter by holding him: health, morale and his skill. There is one tip for all of them.
class BattleFighterTip {
public:
    static void show(const DisplayObject& fighter, const BattleFighterData& data);   // below his feet
    static void update(const DisplayObject& fighter, const BattleFighterData& data); // while it is his
    static void hide();
    static void hide(const DisplayObject& fighter); // only when it is his
};
