#pragma once
#include "game/features/battle/results/FormationBattleResultView.h"

struct BattleResultData;

// The experience and the items that it has brought.
class FormationBattleWinView : public FormationBattleResultView {
public:
    explicit FormationBattleWinView(const BattleResultData& result);
};
