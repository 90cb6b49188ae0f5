#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildRankRecord.h"

#include <map>
#include <vector>

class GuildListView;

// The list of all guilds, page by page. The player looks for a guild there, applies to it, or founds one. The window
// opens whenever the server sends a page.
class GuildListPanel : public WindowView {
public:
    GuildListPanel();

    bool isApplyFilterOn() const; // only the guilds that the player has applied to are shown
    void updateList(const std::vector<Ref<GuildRankRecord>>& guilds, int pageCount, int page);
    void refreshList();      // the player comes back from a look at one of them
    void updateGuildState(); // the player has joined a guild or left it

private:
    void onShow() override;
    void onClose() override;

    void keepPage(const std::vector<Ref<GuildRankRecord>>& guilds, int page);
    void search(const std::string& guildName, const std::string& chairName);
    void onFilter(bool on);
    void loadMore();
    void onAction(int action, const Long64& guildId);
    void backToOwnGuild();

    const Ref<GuildListView> window_;
    std::map<int, std::vector<Ref<GuildRankRecord>>> pages_; // of the list of all guilds, by number
    std::vector<Ref<GuildRankRecord>> shown_;                // the guilds of all these pages
    int curPage_ = 0;
    // All lists come with the same message: the next one is the answer to a search.
    bool isSearch_ = false;
};
