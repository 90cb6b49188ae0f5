#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

class BattleReportParser;

// Who has defeated whom. For battles that bring nothing that could be shown.
class PlainBattleResult : public BattleResultViewBase {
public:
    explicit PlainBattleResult(const BattleReportParser& report);
};
