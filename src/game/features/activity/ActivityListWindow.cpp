/*
 * Shows activities as rows of a scrolling list, and passes a row's wish to join on to
 * joinCallBack.
 */
#include "game/features/activity/ActivityListWindow.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/config/PanelIds.h"
#include "game/features/activity/ActivityScheduleRow.h"

ActivityListWindow::ActivityListWindow() : list_(make<ScrollList>("ActiveUIContent", this)) {
    panelId = PanelIds::ACTIVE;
    addFrame(*this, "ActiveUIContentBg");
    list_->bringToFront();
}

void ActivityListWindow::setActivities(const std::vector<Ref<ActivityRecord>>& activities) {
    for (size_t i = 0; i < activities.size(); ++i) {
        // Rows are reused, and made only when they run out: with 3 rows and 5 activities, i = 3
        // and i = 4 each add one.
        if (i == rows_.size()) {
            rows_.push_back(make<ActivityScheduleRow>());
            // The lambda reads the window's joinCallBack when it is called, so that may be set
            // after the rows are made.
            rows_[i]->joinCallBack = {this, [this](int activityId) { joinCallBack(activityId); }};
            list_->addListItem(rows_[i]);
        }
        rows_[i]->setData(activities[i]);
    }
    list_->layoutRows(ActivityScheduleRow::HEIGHT);
}

void ActivityListWindow::show() {
    WindowPanel::show();
    list_->reset();
}
