#pragma once
#include "core/mvc/IController.h"
#include "game/features/newactivity/NewActivityRecord.h"

// Activities that come back. The server's list of them opens their window.
class NewActivityController : public IController {
public:
    std::vector<Ref<NewActivityRecord>> activities; // without their details, see NewActivityRecord

    void openActivities(); // the window opens with the server's answer

    // ---- What the server says

    void onActivityList(const std::vector<Ref<NewActivityRecord>>& list);
    void onActivityInfo(const Ref<NewActivityRecord>& activity);
    void onBonusClaimed(int activityId, int entryId);

    void clear() override { activities.clear(); }

private:
};
