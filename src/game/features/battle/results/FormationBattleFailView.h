#pragma once
#include "game/features/battle/results/FormationBattleResultView.h"

// What would help next time.
class FormationBattleFailView : public FormationBattleResultView {
public:
    FormationBattleFailView();
};
