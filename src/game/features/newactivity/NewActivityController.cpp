/*
 * Keeps the list of activities and passes the server's answers on to the panel. Opening only sends
 * a request; the window is shown when the list arrives and was awaited.
 */
#include "game/features/newactivity/NewActivityController.h"

#include "game/config/OpcodeTable.h"
#include "game/features/newactivity/CycleActivityMessages.h"
#include "game/features/newactivity/CycleActivityPanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ViewManager.h"

void NewActivityController::openActivities() {
    CycleActivityMessages::CG_CYCLE_ACTIVITY_PANEL();
}

void NewActivityController::onActivityList(const std::vector<Ref<NewActivityRecord>>& list) {
    // Stored before the window is shown, because the panel reads the list from here in onShow.
    activities = list;
    if (AwaitedWindow<OpcodeTable::CG_CYCLE_ACTIVITY_PANEL>::takeFor(views().newactivity))
        views().newactivity().show();
}

void NewActivityController::onActivityInfo(const Ref<NewActivityRecord>& activity) {
    views().newactivity.tell(&CycleActivityPanel::showActivityInfo, activity);
}

// The panel is told only the entry; the activity's id is not used.
void NewActivityController::onBonusClaimed(int, int entryId) {
    views().newactivity.tell(&CycleActivityPanel::markClaimed, entryId);
}
