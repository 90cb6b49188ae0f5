#pragma once
#include "core/data/Long64.h"

#include <string>

// A fashion of the player, wherever it is: in his bag, in the store, or on one of his generals.
struct FashionItemData {
    std::string label; // rich text: who wears it, and its name
    std::string fashionName;
    int fashionBagId = 0;
    int fashionSlot = 0;
    Long64 generalId; // the general who wears it; zero when nobody does
    int templateId = 0;
    std::string wearValue; // how much of the fashion is left; "0": it is worn out
};
