#pragma once
#include "core/data/Long64.h"

struct AssistRoleBattleMessages {
    // Begins the battle that cultivates a general. The assistant stands in position 1, in front, or 2, behind.
    static void CG_CULTIVATE_BATTLE(const Long64& petId, const Long64& assistantId, int position);
};
