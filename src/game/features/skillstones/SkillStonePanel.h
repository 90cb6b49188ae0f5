#pragma once
#include "core/ui/core/WindowView.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/skillstones/SkillStoneRecord.h"

#include <vector>

class SkillStoneBatchMergePopup;
class SkillStonePetHeadStrip;
class SkillStoneView;

// The window of skill stones. Set in a general's weapon, such a stone gives him a skill; equal stones can be merged
// into a better one, and a stone in a weapon can be quenched. The server decides all of it. The messages are those of
// items/ItemMessages.
class SkillStonePanel : public WindowView {
public:
    SkillStonePanel();

    // ---- For the pages of the window

    void showWeapons();      // shows the weapons of all generals, to choose one, or hides them
    void filterBag(int job); // see SkillStoneView::setJob
    void toggleBatchMerge();

    // ---- What has changed. While the window is closed, these do nothing: it is filled when it opens.

    void refresh();       // some stones, or what bears them
    void refreshQuench(); // the player has more or fewer points for it
    void itemSoldHandler(const Ref<ItemInstanceRecord>& stone);
    void onMergePreview(const Ref<ItemInstanceRecord>& result);
    void onMergeResult(int result);
    void updateQuenchList(int kind, const std::vector<SkillStoneRecord>& records);

private:
    void onShow() override;
    void onClose() override;
    void onPetChosen(const Notification& note);
    void askForBatchMerge(int level);

    const Ref<SkillStoneView> window_;
    const Ref<SkillStonePetHeadStrip> weapons_;
    Ref<SkillStoneBatchMergePopup> batchMerge_; // once it has been wanted
};
