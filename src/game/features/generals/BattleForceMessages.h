#pragma once
#include "core/data/Long64.h"

#include <string>

// Requests about the player's battle force and his account.
struct BattleForceMessages {
    static void CG_HUMAN_BATTLEFORCE_INFO(); // the answer opens the battle-power guide
    // Joins the role with another account; no window offers it yet.
    static void CG_BIND_MERGE_ACCOUNT(const std::string& name, const std::string& password, const Long64& roleId);
};
