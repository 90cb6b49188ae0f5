#pragma once
#include <string>

// An activity of guilds.
struct GuildFunctionRecord {
    int id = 0;       // GuildConstants::GUILD_ACTIVITYLIST
    std::string icon; // an item picture
    std::string name;
    int level = 0; // the guild must have reached it
    std::string rewardText;
    std::string descText;
};
