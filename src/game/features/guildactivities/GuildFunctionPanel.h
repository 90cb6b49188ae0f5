#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guildactivities/GuildActivityStateRecord.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"

#include <map>
#include <vector>

class GuildActiveListView;

// What the player's guild does together today. While something goes on, its button on the HUD's board shines.
class GuildFunctionPanel : public WindowView {
public:
    void toggle(); // asks the server how it stands, too

    void updateList(const std::vector<GuildFunctionRecord>& activities);
    void
    updateActivityStates(const std::vector<GuildActivityStateRecord>& states); // after the list that they belong to
    void markActivityStarted(int activityId, const std::string& text);
    void clearActivityStarted(int activityId);

    void clear() override;

private:
    void makeWindow() override;
    void onShow() override;
    void join(int activityId);
    void updateHighlight() const;

    Ref<GuildActiveListView> window_;
    std::vector<GuildFunctionRecord> activities_;
    std::vector<GuildActivityStateRecord> states_;
    std::map<int, std::string> started_; // and not ended yet
};
