#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/mission/MissionController.h"

class MissionMapWindow;

// The missions that the player can choose from: those of the city where he is, and the elite ones.
class MissionListPanel : public WindowView {
public:
    MissionListPanel();

    void show() override; // does nothing when it is open

    // News of one kind of missions. Nothing happens while the list is closed or shows the other kind.
    void update(const MissionController::Missions& missions, int kind);
    void updateCell(const MissionRecord& mission);
    void showTaxEntry(); // the player may levy from now on

private:
    void onShow() override;
    void onClose() override;
    void showKind(int kind);
    void showTax();
    void levy();
    void openMission(const Notification& chosen);

    const Ref<MissionMapWindow> window_;
    int curType_ = -1; // MissionStageStates::MISSION_NORMAL or MISSION_BEST, once a list has been chosen
};
