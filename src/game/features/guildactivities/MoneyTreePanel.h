#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildNameLevelRecord.h"
#include "game/features/guildactivities/MoneyTreeRecord.h"

#include <vector>

class MoneyTreeView;

// The guild's money tree: the more members water it, the more it bears for each of them. It opens when the server tells
// how it stands.
class MoneyTreePanel : public WindowView {
public:
    MoneyTreePanel();

    void setInfo(const MoneyTreeRecord& tree); // opens it too
    void showJoinList(const std::vector<GuildNameLevelRecord>& joined, int nextLevelCount);

    void clear() override;

private:
    void onShow() override;
    void onClose() override;

    const Ref<MoneyTreeView> window_;
    MoneyTreeRecord tree_;
};
