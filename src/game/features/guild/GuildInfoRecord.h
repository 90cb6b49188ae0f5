#pragma once
#include "game/features/guild/GuildMemberRecord.h"
#include "game/features/guild/GuildRankRecord.h"

#include <vector>

// A guild with all its details, for a window of its own.
struct GuildInfoRecord : GuildRankRecord {
    int exp = 0;
    int expMax = 0; // for the next level
    std::string outerNotice;

    int weekExp = 0; // only told of the player's own guild
    std::string innerNotice;

    std::vector<Ref<GuildMemberRecord>> members; // only told of another guild
};
