#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/activity/ActivityRecord.h"

#include <vector>

class ActivityListWindow;

// What runs today, and how the player takes part. The button of the HUD glows while anything does.
class ActivityListPanel : public WindowView {
public:
    ActivityListPanel();

    void applyRight(int rightId); // one has opened
    // Those that the player may see take their places, each behind all that came before it.
    void updateList(const std::vector<Ref<ActivityRecord>>& activities);
    void applyDollList(const std::vector<int>& activityIds); // where a doll takes part for the player

    void clear() override;

private:
    void onShow() override;
    void fill();
    void join(int activityId);

    const Ref<ActivityListWindow> window_;
    std::vector<Ref<ActivityRecord>> activities_; // by their places
};
