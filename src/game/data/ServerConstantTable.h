#pragma once
#include <vector>

// Prices and limits that the server decides. GamePropertyKeys names the places that are used.
struct ServerConstantTable {
    static inline std::vector<int> constantArr; // as long as the last message made it: ask for the size first
};
