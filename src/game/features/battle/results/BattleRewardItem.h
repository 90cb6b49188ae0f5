#pragma once
#include "game/features/battle/BattleResultData.h"
#include "runtime/display/Sprite.h"

// An item that a battle has brought: its icon, and its name and number below.
class BattleRewardItem : public Sprite {
public:
    // In the middle of this width. A name that is wider ends in "…".
    BattleRewardItem(const BattleResultData::Item& item, double room);
};
