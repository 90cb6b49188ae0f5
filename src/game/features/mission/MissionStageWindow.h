#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/mission/MissionController.h"

class CdButton;
class Effect;
class LoadImage;
class MissionStageItem;
class ScrollList;

// A map with the stages of a mission, and how much of it the player has done.
class MissionStageWindow : public WindowPanel {
public:
    MissionStageWindow();

    void setTotals(int progress, int stars, int starTotal);
    void setStages(const MissionController::Stages& stages);
    void setTitleImage(const std::string& name); // an empty name shows none
    void setMissionKind(int kind);               // MissionStageStates; only elite missions have buttons below the map
    void updateWipeout(bool hasPassedStage);
    // Marks a stage, also in lists that are set later. Without `select`, or for -1, no stage is marked.
    void selectStage(int stageId, bool select);
    void scrollToLastOpen(); // unless a stage is marked

    Callback<void(int stageId)> stageCallback;
    Callback<void()> backCallback, wipeoutCallback, refreshCallback;
    Callback<void()> exitCallback; // the close button: out of the mission

protected:
    void onCloseClick() override;

private:
    static constexpr int COLUMNS = 5;

    void showMark(MissionStageItem* item); // nullptr takes the mark away

    const Ref<LoadImage> ground_;
    const Ref<LoadImage> name_;
    const Ref<BaseTextField> progress_;
    const Ref<BaseTextField> stars_;
    const Ref<Button> refresh_;
    const Ref<CdButton> wipeout_;
    const Ref<ScrollList> scrollList_;
    std::vector<Ref<MissionStageItem>> items_;
    Ref<Effect> effect_; // around the marked stage
    int stageId_ = -1;   // the marked stage; -1: none
};
