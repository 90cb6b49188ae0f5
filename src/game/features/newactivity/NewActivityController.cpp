#include "game/features/newactivity/NewActivityController.h"

#include "game/features/newactivity/CycleActivityPanel.h"
#include "game/frame/ViewManager.h"

void NewActivityController::onActivityList(const std::vector<Ref<NewActivityRecord>>& list) {
    activities = list;
    ViewManager::instance().newactivity().show();
}

void NewActivityController::onActivityInfo(const Ref<NewActivityRecord>& activity) {
    ViewManager::instance().newactivity().showActivityInfo(*activity);
}

void NewActivityController::onBonusClaimed(int, int entryId) {
    ViewManager::instance().newactivity().markClaimed(entryId);
}
