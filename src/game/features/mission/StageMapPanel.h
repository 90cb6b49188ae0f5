#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/mission/MissionStageStates.h"

class MissionStageWindow;
struct Offer;

// The stages of one mission. The player chooses one to fight there. The stages of an elite mission that he has won can
// be swept in one go. After a battle the map opens again.
class StageMapPanel : public WindowView {
public:
    StageMapPanel();

    void showMap(int missionId, int missionKind);
    void refreshStages();                        // the server has changed them
    int missionId() const { return missionId_; } // the mission that was shown last; 0 before the first one
    void updateWipeoutCd();
    void selectStage(int stageId, bool select); // marks a stage; without `select`, or for -1, none is marked

private:
    void showMap();
    void onShow() override;
    void onClose() override;
    void exitStage();
    void onBattleEnd(const Notification& left);
    void askWipeout();
    int wipeoutCost() const; // stamina for all stages that have been won
    Offer wipeout() const;
    Offer refresh() const; // all stages can be fought again today

    const Ref<MissionStageWindow> window_;
    int missionId_ = 0;
    int missionType_ = MissionStageStates::MISSION_NORMAL;
};
