#pragma once
#include "game/data/PropertyPair.h"

#include <vector>

// Actions and conditions are those of BeautyConstants; the properties say more where one needs it.
struct BeautyMessages {
    static void CG_BEAUTY_TMPL_INFO();  // all that there are
    static void CG_BEAUTY_PANEL_INFO(); // those who are with the player
    static void CG_BEAUTY_ACT_PANEL();  // how far the conditions are met
    static void CG_BEAUTY_OP(int beautyId, int action, const std::vector<PropertyPair>& props = {});
    static void CG_BEAUTY_ACT_OP(int beautyId, int condition, const std::vector<PropertyPair>& props = {});
};
