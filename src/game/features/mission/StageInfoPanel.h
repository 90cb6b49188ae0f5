#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/mission/StageDetailRecord.h"
#include "game/features/mission/StageRecord.h"

struct CdRecord;
class StageInfoWindow;

// The last look at a stage before the battle: who waits there and what can be won. A stage that the player has won can
// also be swept, up to ten times at once.
class StageInfoPanel : public WindowView {
public:
    StageInfoPanel();

    void showStage(const StageDetailRecord& detail, const Ref<StageRecord>& stage, bool isElite);
    void updateCd(const Ref<CdRecord>& record); // the wait after a sweep has changed

private:
    void onShow() override;
    void onClose() override;
    void startBattle();
    void fight();
    void sweep(int times);
    void showBonus();

    const Ref<StageInfoWindow> window_;
    Ref<StageRecord> stage_; // the one that was shown last; after a battle it can be fought again
    int battles_ = 0;        // that the player has left: after each, he may fight for the same stage again
};
