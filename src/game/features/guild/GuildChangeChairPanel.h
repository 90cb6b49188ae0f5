#pragma once
#include "game/features/guild/GuildMemberRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class GuildChangeChairPanel : public UnbuiltView {
public:
    // Opens it too.
    void updateList(const std::vector<Ref<GuildMemberRecord>>&) { notBuilt("GuildChangeChairPanel::updateList"); }
};
