#pragma once
#include "core/data/Long64.h"

struct AssistRoleBattleMessages {
    // 1: in front, 2: behind.
    static void CG_CULTIVATE_BATTLE(const Long64& petId, const Long64& assistantId, int position);
};
