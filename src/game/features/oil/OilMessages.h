#pragma once
#include "core/data/Long64.h"

// A position is that of a general's piece of equipment, 1 to 6.
struct OilMessages {
    static void CG_OPEN_OIL_BATTLE_PANEL();
    static void CG_START_OIL_BATTLE();
    static void CG_OPEN_EXCHANGE_OIL_SHOP();
    static void CG_SELECT_OIL_EQUIP(const Long64& generalId, int position); // what oil would do to it
    static void CG_OIL_EQUIP(const Long64& generalId, int position);
};
