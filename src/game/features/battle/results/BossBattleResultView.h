#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

struct BattleResultData;

// How much a boss has suffered, and what that has brought.
class BossBattleResultView : public BattleResultViewBase {
public:
    explicit BossBattleResultView(const BattleResultData& result);
};
