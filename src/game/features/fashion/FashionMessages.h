#pragma once
#include "core/data/Long64.h"

// A fashion lies in a slot of a fashion bag of a general.
struct FashionMessages {
    static void CG_SHOW_FASHION(const Long64& generalId, bool isShown);
    // The item lies in the player's bag.
    static void CG_USE_ADDWEAR(int itemIndex, const Long64& generalId, int bagId, int index);
    static void CG_WEAR_DETAILS(int itemIndex, const Long64& generalId, int bagId, int index); // what it would do
};
