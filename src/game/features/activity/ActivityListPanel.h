#pragma once
#include "game/features/activity/ActivityRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class ActivityListPanel : public UnbuiltView {
public:
    void applyRight(int) { notBuilt("ActivityListPanel::applyRight"); }
    void updateList(const std::vector<Ref<ActivityRecord>>&) { notBuilt("ActivityListPanel::updateList"); }
    void applyDollList(const std::vector<int>& /*activityIds*/) { notBuilt("ActivityListPanel::applyDollList"); }
};
