#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/activity/ActivityRecord.h"

#include <vector>

class ActivityScheduleRow;
class ScrollList;

// The activities of the day, one below the other.
class ActivityListWindow : public WindowPanel {
public:
    ActivityListWindow();

    void show() override; // scrolls back to the first activity
    void setActivities(const std::vector<Ref<ActivityRecord>>& activities);

    Callback<void(int activityId)> joinCallBack;

private:
    const Ref<ScrollList> list_;
    std::vector<Ref<ActivityScheduleRow>> rows_;
};
