#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

class BattleReportParser;

// What a duel of the arena has brought. Whoever watches it again reads who has defeated whom.
class ArenaBattleResultView : public BattleResultViewBase {
public:
    explicit ArenaBattleResultView(const BattleReportParser& report);
};
