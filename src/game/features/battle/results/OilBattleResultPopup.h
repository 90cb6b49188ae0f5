#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

struct BattleResultData;

// How a fight against one of the twelve heroes has ended. The player lands in their window again, at his next step.
class OilBattleResultPopup : public BattleResultViewBase {
public:
    explicit OilBattleResultPopup(const BattleResultData& result);

protected:
    void onLeft() override;
};
