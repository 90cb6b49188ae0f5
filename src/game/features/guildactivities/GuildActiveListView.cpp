/*
 * Keeps one row for each activity id, creating it when the id first appears and refilling it
 * later. States reach only rows that exist, so a list has to come before its states. Taps on a
 * row's button pass through joinCallBack to the owner.
 */
#include "game/features/guildactivities/GuildActiveListView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/config/PanelIds.h"
#include "game/features/guildactivities/GuildActivityRow.h"

GuildActiveListView::GuildActiveListView() : list_(make<ScrollList>("guildActiveUI_list", this, false, true, true)) {
    panelId = PanelIds::GUILD_ACTIVE;
    setTitle(ResourceStore::getLang("top_guildactive"));
    addFrame(*this, "guildActiveUI_bg");
    // The list is given this window as it is made, before the frame is added, so it has to be
    // raised above the frame.
    list_->bringToFront();
}

void GuildActiveListView::update(const std::vector<GuildFunctionRecord>& activities) {
    for (const GuildFunctionRecord& activity : activities) {
        Ref<GuildActivityRow>& row = rows_[activity.id];
        if (!row) {
            row = make<GuildActivityRow>();
            row->joinCallBack = {this, [this](int activityId) { joinCallBack(activityId); }};
            // The lookup above has already put the new entry into the map, hence the minus one:
            // the first row lands at 0, the third at 2 * 120 = 240.
            row->setY(double(rows_.size() - 1) * GuildActivityRow::HEIGHT);
            list_->add(row);
        }
        // This also resets a row that had a state, so states have to be applied again after each
        // update.
        row->setData(activity);
    }
}

void GuildActiveListView::updateActivityStates(const std::vector<GuildActivityStateRecord>& states) {
    for (const GuildActivityStateRecord& state : states)
        if (const auto row = rows_.find(state.activityId); row != rows_.end())
            row->second->applyState(state);
}

// The map and the list are emptied together, since new rows take their place from the size of the
// map.
void GuildActiveListView::clear() {
    rows_.clear();
    list_->removeAll();
}
