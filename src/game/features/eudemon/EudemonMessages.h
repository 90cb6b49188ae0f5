#pragma once
#include "core/data/Long64.h"

struct EudemonMessages {
    static void CG_EUDEMON_INFO();                          // all that the player has
    static void CG_EUDEMON_SUPER_STAR();                    // all that there are
    static void CG_EUDEMON_BATTLE(const Long64& eudemonId); // deploys it, or lets it rest
    static void CG_EUDEMON_SELL(const Long64& eudemonId);
    static void CG_OPEN_EUDEMON_BAG(); // room for one more
    // Raises a soul that is open, or opens it; 1: jing, 2: qi, 3: shen.
    static void CG_EUDEMON_POWER_UPDATE(bool isOpen, const Long64& eudemonId, int kind);
    static void CG_ACUPOINT_POWER_REFRESH(const Long64& eudemonId); // the meridian's cells that are not locked
    static void CG_EUDEMON_REFESH_LOCK(const Long64& eudemonId, int position, bool isFreed); // a cell, 0 to 8

    static void CG_EUDEMON_HUNT_OPEN();
    static void CG_EUDEMON_HUNT(int kind);      // 0: once, 1: a batch
    static void CG_EUDEMON_HUNT_LOCK(int cell); // 0 to 15; the path leads there
    static void CG_EUDEMON_QUICK_HUNT_OPEN();
    static void CG_EUDEMON_QUICK_HUNT(int times);
    static void CG_EUDEMON_EXCHANGE();            // fragments for an eudemon,
    static void CG_SPRITS_EXCHANGE_ONE(int cell); // those of one cell for souls,
    static void CG_SPRITS_EXCHANGE_ALL();         // or all

    static void CG_EUDEMON_TALENT_OPEN(const Long64& eudemonId);
    static void CG_EUDEMON_TALENT_UPDATE(int mode, const Long64& eudemonId); // 0: one level, 1: as many as can be
    static void CG_MERGE_TALENT(int slot); // of the player's bag; what it would become
    static void CG_CONFIRM_MERGE_TALENT(int slot, int count);
};
