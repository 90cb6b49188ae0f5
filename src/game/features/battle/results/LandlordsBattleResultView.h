#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

struct BattleResultData;

// How a fight between landlords has ended, or one in which a friend helped. Only its buttons leave the battle.
class LandlordsBattleResultView : public BattleResultViewBase {
public:
    explicit LandlordsBattleResultView(const BattleResultData& result);
    void onClick() override {}
};
