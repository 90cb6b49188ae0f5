#include "game/features/newactivity/NewActivityController.h"

#include "game/features/newactivity/CycleActivityPanel.h"
#include "game/frame/ViewManager.h"

void NewActivityController::onActivityList(const std::vector<Ref<NewActivityRecord>>& list) {
    activities = list;
    views().newactivity().show();
}

void NewActivityController::onActivityInfo(const Ref<NewActivityRecord>& activity) {
    views().newactivity.tell(&CycleActivityPanel::showActivityInfo, activity);
}

void NewActivityController::onBonusClaimed(int, int entryId) {
    views().newactivity.tell(&CycleActivityPanel::markClaimed, entryId);
}
