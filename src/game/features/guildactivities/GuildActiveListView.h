#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/guildactivities/GuildActivityStateRecord.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"

#include <map>
#include <vector>

class GuildActivityRow;
class ScrollList;

// The list of what a guild does together, with a button for what can be joined.
class GuildActiveListView : public WindowPanel {
public:
    GuildActiveListView();

    // What a list does not mention any more stays as it was.
    void update(const std::vector<GuildFunctionRecord>& activities);
    void updateActivityStates(const std::vector<GuildActivityStateRecord>& states);
    void clear(); // for the next player

    Callback<void(int activityId)> joinCallBack;

private:
    const Ref<ScrollList> list_;
    std::map<int, Ref<GuildActivityRow>> rows_; // by activity
};
