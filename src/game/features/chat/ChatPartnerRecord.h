#pragma once
#include "core/data/Long64.h"

#include <string>

// Somebody with whom the player talks in private.
struct ChatPartnerRecord {
    Long64 roleId;
    std::string headName; // the name of the picture of the partner's head
    std::string name;
    int level = 0;
    int sex = 0;
};
