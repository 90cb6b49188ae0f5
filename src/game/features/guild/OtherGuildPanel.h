#pragma once
#include "game/features/guild/GuildInfoRecord.h"
#include "game/frame/NotBuilt.h"

class OtherGuildPanel : public UnbuiltView {
public:
    // Opens it too.
    void showOtherGuild(const Ref<GuildInfoRecord>&) { notBuilt("OtherGuildPanel::showOtherGuild"); }
};
