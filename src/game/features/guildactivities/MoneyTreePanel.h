#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildNameLevelRecord.h"
#include "game/features/guildactivities/MoneyTreeRecord.h"

#include <vector>

class MoneyTreeView;

// The money tree of the guild. The more members water it, the more it bears for each of them. The window opens when the
// server tells of the tree. Its messages: guild/GuildMessages.
class MoneyTreePanel : public WindowView {
public:
    MoneyTreePanel();

    void setInfo(const MoneyTreeRecord& tree); // opens the window, too
    void showJoinList(const std::vector<GuildNameLevelRecord>& joined, int nextLevelCount);

private:
    void onShow() override;
    void onClose() override;

    const Ref<MoneyTreeView> window_;
    MoneyTreeRecord tree_;
};
