#pragma once
#include "core/data/Long64.h"

// What the client asks about the twelve heroes and their oil. A position is the place where a general wears a piece, 1
// to 6.
struct OilMessages {
    static void CG_OPEN_OIL_BATTLE_PANEL();
    static void CG_START_OIL_BATTLE();
    static void CG_OPEN_EXCHANGE_OIL_SHOP();
    static void CG_SELECT_OIL_EQUIP(const Long64& generalId, int position); // asks what oil would make of the piece
    static void CG_OIL_EQUIP(const Long64& generalId, int position);
};
