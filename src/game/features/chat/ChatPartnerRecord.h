#pragma once
#include "core/data/Long64.h"

#include <string>

// With whom the player talks in private.
struct ChatPartnerRecord {
    Long64 roleId;
    std::string headName; // of his picture
    std::string name;
    int level = 0;
    int sex = 0;
};
