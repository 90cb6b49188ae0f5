#pragma once
#include <string>

// How it stands with an activity of the guild.
struct GuildActivityStateRecord {
    int activityId = 0;
    std::string stateText; // shown in place of the reward; empty: the reward is shown
    int status = 0;        // 0: has not begun, 1: can be joined, 2: has ended, 3: cannot be joined now
    std::string buttonText;
};
