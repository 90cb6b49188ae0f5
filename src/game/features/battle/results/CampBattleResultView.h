#pragma once
#include "game/features/battle/results/BattleResultViewBase.h"

struct BattleResultData;

// What a fight in the camp has brought. While the player lets his men fight on by themselves, he is led back after
// three seconds.
class CampBattleResultView : public BattleResultViewBase {
public:
    CampBattleResultView(const BattleResultData& result, bool fightsOn);

private:
    void onTick(int now);
    void showTime();

    const Ref<Button> yesBtn_;
    int total_ = 4000; // milliseconds that are left
    int lastTime_ = 0; // the last second of the clock that was seen
};
