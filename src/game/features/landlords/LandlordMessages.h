#pragma once
#include "core/data/Long64.h"

// The kinds of lists, the actions and the properties are those of LandlordConstants.
struct LandlordMessages {
    static void CG_LANDOWNER_INFO();
    static void CG_LANDOWNER_OWNER_INFO(); // of the player's own landlord
    static void CG_LANDOWNER_PLAYER_LIST(int listKind);
    static void CG_LANDOWNER_ACT_INTERACTION(int action, const Long64& targetId);
    static void CG_LANDOWNER_ADD_NUM(int baseProp); // buys one more match or revolt
    // The experience that a labourer has earned goes to a general.
    static void CG_LANDOWNER_EXTRACT_EXP(const Long64& petId, const Long64& labourerId, bool isEscaped);
};
