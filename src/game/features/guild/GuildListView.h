#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowPanel.h"
#include "game/features/guild/GuildRankRecord.h"

#include <vector>

class GridList;
class GuildCreatePopup;
class GuildListHeader;
class InputBox;

// The window with the list of all guilds. A player who is in a guild can only look around, and go back to his own.
class GuildListView : public WindowPanel {
public:
    GuildListView();

    void updateList(const std::vector<Ref<GuildRankRecord>>& guilds, bool fromTop = false);
    void setHasMore(bool hasMore); // a last row asks for the next page (SCROLL_UPDATE)
    void applyGuildState(bool hasGuild);
    bool isApplyFilterOn() const;
    void dropApplyFilter();
    void clear(); // the window closes: what was typed and chosen is forgotten

    Callback<void(const std::string& guildName, const std::string& chairName)> searchCallBack; // either may be empty
    Callback<void(bool on)> filterCallBack;
    Callback<void(int action, const Long64& guildId)> actionCallBack; // of GuildConstants
    Callback<void()> backCallBack;
    Callback<void(const std::string& name)> createCallBack;

private:
    void search();

    const Ref<InputBox> guildText_;
    const Ref<InputBox> chairText_;
    const Ref<Button> createBtn_;
    const Ref<Button> backBtn_;
    const Ref<GuildListHeader> column_;
    const Ref<GridList> dataGrid_;
    const Ref<GuildCreatePopup> createGuildUI_;
};
