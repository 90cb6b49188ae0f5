#pragma once
#include <string>

// One of the two players who fight each other.
struct BattleSideRecord {
    std::string sideName;
    std::string sideHead;
    int level = 0;
    int hearten = 0; // how much the troops have been encouraged
};
