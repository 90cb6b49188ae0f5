#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/mission/MissionStageStates.h"

class MissionStageWindow;

// The stages of one mission. The player chooses one to fight there; those of an elite mission that he has won can be
// swept in one go. After a battle he is back here.
class StageMapPanel : public WindowView {
public:
    StageMapPanel();

    void showMap(int missionId, int missionKind); // its stages have come
    void refreshStages();                         // they have changed
    int missionId() const { return missionId_; }  // whose stages it shows, or has shown; 0 before the first
    void updateWipeoutCd();
    void selectStage(int stageId, bool select); // marks it; without `select`, or for -1, no stage is marked
    void clear() override;

private:
    void showMap();
    void onShow() override;
    void onClose() override;
    void exitStage();
    void onBattleEnd(const Notification& left);
    void askWipeout();
    void askRefresh();

    const Ref<MissionStageWindow> window_;
    int missionId_ = 0;
    int missionType_ = MissionStageStates::MISSION_NORMAL;
};
