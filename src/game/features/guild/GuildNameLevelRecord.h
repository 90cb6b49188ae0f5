#pragma once
#include <string>

// Who has joined the money tree.
struct GuildNameLevelRecord {
    std::string name;
    int level = 0;
};
