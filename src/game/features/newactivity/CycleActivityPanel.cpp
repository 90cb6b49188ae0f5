/*
 * Connects the activity window with the server: its callbacks send requests directly, and the
 * answers come back through the methods here. The list is taken from the controller at each
 * opening.
 */
#include "game/features/newactivity/CycleActivityPanel.h"

#include "game/features/newactivity/CycleActivityMessages.h"
#include "game/features/newactivity/NewActivityController.h"
#include "game/features/newactivity/NewActivityWindow.h"
#include "game/frame/ControllerRegistry.h"

CycleActivityPanel::CycleActivityPanel() : window_(own<NewActivityWindow>()) {
    window_->tabCallback = &CycleActivityMessages::CG_CYCLE_ACTIVITY_INFO;
    window_->buttonCallback = &CycleActivityMessages::CG_GET_CYCLE_ACTIVITY_BONUS;
}

void CycleActivityPanel::onShow() {
    window_->updateList(controllers().cycleActivity().activities);
}

void CycleActivityPanel::showActivityInfo(const Ref<NewActivityRecord>& activity) {
    // An answer can arrive after the player has closed the window; it is then dropped.
    if (isOpen())
        window_->showActivityInfo(*activity);
}

void CycleActivityPanel::markClaimed(int entryId) {
    if (isOpen())
        window_->markClaimed(entryId);
}
