#pragma once
#include <string>

// The present state of an activity of the guild.
struct GuildActivityStateRecord {
    int activityId = 0;
    std::string stateText; // stands in place of the reward, unless it is empty
    int status = 0;        // 0: has not begun, 1: can be joined, 2: has ended, 3: cannot be joined now
    std::string buttonText;
};
