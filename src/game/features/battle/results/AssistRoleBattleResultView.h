#pragma once
#include "game/features/battle/results/BattleResultWindow.h"

struct BattleResultData;

// What a battle has done for a general who assists the hero. The role window follows, where he can be seen.
class AssistRoleBattleResultView : public BattleResultWindow {
public:
    explicit AssistRoleBattleResultView(const BattleResultData& result);

protected:
    void onLeft() override;
};
