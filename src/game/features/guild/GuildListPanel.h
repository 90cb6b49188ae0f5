#pragma once
#include "game/features/guild/GuildRankRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class GuildListPanel : public UnbuiltView {
public:
    bool isApplyFilterOn() const { // only those that the player has applied to
        notBuilt("GuildListPanel::isApplyFilterOn");
        return false;
    }
    // Opens it too.
    void updateList(const std::vector<Ref<GuildRankRecord>>&, int /*pageCount*/, int /*page*/) {
        notBuilt("GuildListPanel::updateList");
    }
};
