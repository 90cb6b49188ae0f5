#pragma once
#include <string>

// A seat of the seven stars that is taken.
struct SevenStarMemberRecord {
    std::string roleName;
    std::string headIcon;
    int seatState = 0; // SevenStarConstants
};
