#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/guildactivities/GuildActivityStateRecord.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"

#include <map>
#include <vector>

class GuildActivityRow;
class ScrollList;

// The window with the activities of a guild. Those that the player can join have a button.
class GuildActiveListView : public WindowPanel {
public:
    GuildActiveListView();

    // Activities that a list does not name any more stay as they were.
    void update(const std::vector<GuildFunctionRecord>& activities);
    void updateActivityStates(const std::vector<GuildActivityStateRecord>& states);
    void clear(); // the player has left the guild

    Callback<void(int activityId)> joinCallBack;

private:
    const Ref<ScrollList> list_;
    std::map<int, Ref<GuildActivityRow>> rows_; // by activity
};
