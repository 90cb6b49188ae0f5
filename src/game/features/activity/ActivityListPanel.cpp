/*
 * Keeps the activities that the player may see, and shows them while the window is open. The list
 * comes from the controller and the dollRegistered marks from a message of their own; both are
 * merged into activities_, which fill hands to the window. While the panel is closed they are only
 * gathered, and onShow fills the window later.
 */
#include "game/features/activity/ActivityListPanel.h"

#include "game/config/FunctionRightIds.h"
#include "game/features/activity/ActivityController.h"
#include "game/features/activity/ActivityListWindow.h"
#include "game/features/activity/ActivityMessages.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

void ActivityListPanel::makeWindow() {
    window_ = own<ActivityListWindow>();
    window_->joinCallBack = {this, &ActivityListPanel::join};
}

void ActivityListPanel::onShow() {
    if (FeatureGate::isVisable(FunctionRightIds::VIP_DOLL))
        ActivityMessages::CG_DOLL_STATUS();
    fill();
}

// Which right it was does not matter: the controller's whole list is merged again, and activities
// that have become visible are added.
void ActivityListPanel::applyRight(int) {
    updateList(controllers().activity().activityList);
}

void ActivityListPanel::updateList(const std::vector<Ref<ActivityRecord>>& activities) {
    for (const Ref<ActivityRecord>& activity : activities) {
        if (!FeatureGate::isVisable(activity->rightId))
            continue;
        // Entries are matched by activityId, not by the id that the controller filters by.
        const auto known = std::ranges::find(activities_, activity->activityId, &ActivityRecord::activityId);
        if (known == activities_.end()) {
            activities_.push_back(activity);
            continue;
        }
        // Must come before the old record is replaced, or its mark would be lost.
        activity->dollRegistered = (*known)->dollRegistered; // the list does not tell it, another message does
        *known = activity;
    }
    views().mainHud().setTopFuncHighlight(TopFunctionIds::ACTIVITY,
                                          std::ranges::any_of(activities_, &ActivityRecord::isRunning));
    fill();
}

void ActivityListPanel::applyDollList(const std::vector<int>& activityIds) {
    // The ids are taken as the complete set, so an activity that is not among them loses its mark.
    for (const Ref<ActivityRecord>& activity : activities_)
        activity->dollRegistered = std::ranges::find(activityIds, activity->activityId) != activityIds.end();
    fill();
}

void ActivityListPanel::fill() {
    if (isOpen())
        window_->setActivities(activities_);
}

void ActivityListPanel::join(int activityId) {
    ActivityMessages::CG_ENTER_ACTIVITY(activityId);
    close();
}
