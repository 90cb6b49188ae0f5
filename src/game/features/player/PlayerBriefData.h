#pragma once
#include "core/data/Long64.h"

#include <string>

// The player's own role in short.
struct PlayerBriefData {
    Long64 roleId;
    int level = 0;
    std::string name; // without the suffix of its server
    std::string headImg;
    std::string bodyImg;
};
