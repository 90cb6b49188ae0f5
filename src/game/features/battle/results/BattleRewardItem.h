#pragma once
#include "game/features/battle/BattleResultData.h"
#include "runtime/display/Sprite.h"

// An item that a battle has brought: its icon, and its name and number below.
class BattleRewardItem : public Sprite {
public:
    // A name that is wider than `room` ends in "…".
    BattleRewardItem(const BattleResultData::Item& item, double room);
};
