#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/activity/ActivityRecord.h"

#include <vector>

class ActivityListWindow;

// What runs today, and how the player takes part. The button of the HUD glows while anything does.
class ActivityListPanel : public WindowView {
public:
    void applyRight(int rightId); // the player has got a right
    // Known activities keep their places in the list, new ones go to its end. Those without a right are left out.
    void updateList(const std::vector<Ref<ActivityRecord>>& activities);
    void applyDollList(const std::vector<int>& activityIds); // in which a double takes part in the player's place

    void clear() override;

private:
    void makeWindow() override;
    void onShow() override;
    void fill();
    void join(int activityId);

    Ref<ActivityListWindow> window_;
    std::vector<Ref<ActivityRecord>> activities_; // in the order of the list
};
