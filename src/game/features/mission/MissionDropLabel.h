#pragma once
#include <string>

// All enemies of one kind, as a line of the stage's window.
struct MissionDropLabel {
    std::string label;
    int iconId = 0; // as in MissionMonsterRecord
};
