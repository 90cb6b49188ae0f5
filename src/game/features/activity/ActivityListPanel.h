#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/activity/ActivityRecord.h"

#include <vector>

class ActivityListWindow;

// The activities of the day, and how the player takes part. The button of the HUD glows while one of them runs.
class ActivityListPanel : public WindowView {
public:
    void applyRight(int rightId); // some activities need a right, and the player has got one
    // Known activities keep their places in the list, new ones go to the end. An activity is left out when the player
    // has no right to it.
    void updateList(const std::vector<Ref<ActivityRecord>>& activities);
    void applyDollList(const std::vector<int>& activityIds); // the activities to which the player has sent a double

private:
    void makeWindow() override;
    void onShow() override;
    void fill();
    void join(int activityId);

    Ref<ActivityListWindow> window_;
    std::vector<Ref<ActivityRecord>> activities_; // those that the list shows, from the top
};
