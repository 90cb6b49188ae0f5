#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guildactivities/GuildActivityStateRecord.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"

#include <map>
#include <vector>

class GuildActiveListView;

// The activities of the player's guild. While one of them goes on, their button on the HUD's board shines. Its
// messages: guild/GuildMessages.
class GuildFunctionPanel : public WindowView {
public:
    void toggle(); // also asks the server how the activities stand

    void updateList(const std::vector<GuildFunctionRecord>& activities);
    // Comes after the list to which the states belong.
    void updateActivityStates(const std::vector<GuildActivityStateRecord>& states);
    void markActivityStarted(int activityId, const std::string& text);
    void clearActivityStarted(int activityId);

    void leaveGuild(); // the player is in none any more

private:
    void makeWindow() override;
    void onShow() override;
    void join(int activityId);
    void updateHighlight() const;

    Ref<GuildActiveListView> window_;
    std::vector<GuildFunctionRecord> activities_;
    std::vector<GuildActivityStateRecord> states_;
    std::map<int, std::string> started_; // the activities that go on, each with what the HUD says of it
};
