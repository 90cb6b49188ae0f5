#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

class BattleReportParser;

// A stage of a mission has not been won: the player can look at the battle again, and try again.
class StageBattleFailView : public BattleResultViewBase {
public:
    explicit StageBattleFailView(const BattleReportParser& report);
};
