#pragma once
#include <string>

// A member who has watered the money tree.
struct GuildNameLevelRecord {
    std::string name;
    int level = 0;
};
