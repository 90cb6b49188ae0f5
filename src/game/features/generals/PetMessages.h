#pragma once
#include "core/data/Long64.h"

// Requests about generals.
struct PetMessages {
    static void CG_HIRE_PET(int tmplId); // a new general, or one who comes back
    static void CG_REMOVE_BATTLE_PET(const Long64& petId);
    static void CG_HIREABLE_PET_LIST();
    static void CG_PET_B_PROPS(const Long64& petId);
    static void CG_WATCH_HUMAN_PET(const Long64& roleId); // the generals of another player
};
