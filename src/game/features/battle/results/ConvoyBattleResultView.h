#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

class BattleReportParser;

// What an intercepted boat has brought. The battle behind it stays bright. Who watches it again always sees a defeat.
class ConvoyBattleResultView : public BattleResultViewBase {
public:
    explicit ConvoyBattleResultView(const BattleReportParser& report);
};
