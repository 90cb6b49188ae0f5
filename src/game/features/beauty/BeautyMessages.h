#pragma once
#include "game/data/PropertyPair.h"

#include <vector>

// Actions and conditions are those of BeautyConstants. Some of them need properties, such as the id of a skill.
struct BeautyMessages {
    static void CG_BEAUTY_TMPL_INFO();  // asks for all beauties
    static void CG_BEAUTY_PANEL_INFO(); // asks for those who have come along
    static void CG_BEAUTY_ACT_PANEL();  // asks how far the player is with those who are won by visits
    static void CG_BEAUTY_OP(int beautyId, int action, const std::vector<PropertyPair>& props = {});
    static void CG_BEAUTY_ACT_OP(int beautyId, int condition, const std::vector<PropertyPair>& props = {});
};
