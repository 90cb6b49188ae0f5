#pragma once
#include <string>

// What a guild can do together.
struct GuildFunctionRecord {
    int id = 0;       // GuildConstants::GUILD_ACTIVITYLIST
    std::string icon; // of an item
    std::string name;
    int level = 0; // that the guild needs
    std::string rewardText;
    std::string descText;
};
