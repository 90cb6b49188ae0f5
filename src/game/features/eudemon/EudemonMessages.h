#pragma once
#include "core/data/Long64.h"

struct EudemonMessages {
    static void CG_EUDEMON_INFO();                          // asks for the player's eudemons
    static void CG_EUDEMON_SUPER_STAR();                    // asks for all kinds of eudemons
    static void CG_EUDEMON_BATTLE(const Long64& eudemonId); // the eudemon goes along with the hero, or rests again
    static void CG_EUDEMON_SELL(const Long64& eudemonId);
    static void CG_OPEN_EUDEMON_BAG(); // buys one more place
    // Raises a soul that is open, or opens it. Kinds are 1: jing, 2: qi, 3: shen.
    static void CG_EUDEMON_POWER_UPDATE(bool isOpen, const Long64& eudemonId, int kind);
    static void CG_ACUPOINT_POWER_REFRESH(const Long64& eudemonId); // makes the open cells of the meridian anew
    static void CG_EUDEMON_REFESH_LOCK(const Long64& eudemonId, int position, bool isFreed); // position 0 to 8

    static void CG_EUDEMON_HUNT_OPEN();
    static void CG_EUDEMON_HUNT(int kind);      // 0: once, 1: a batch
    static void CG_EUDEMON_HUNT_LOCK(int cell); // locks the way to this cell, 0 to 15
    static void CG_EUDEMON_QUICK_HUNT_OPEN();
    static void CG_EUDEMON_QUICK_HUNT(int times);
    static void CG_EUDEMON_EXCHANGE();            // gives tokens for an eudemon
    static void CG_SPRITS_EXCHANGE_ONE(int cell); // gives the spare tokens of one cell for souls
    static void CG_SPRITS_EXCHANGE_ALL();         // gives all spare tokens for souls

    static void CG_EUDEMON_TALENT_OPEN(const Long64& eudemonId);
    // Mode 0: one lesson; 1: lessons up to the next step.
    static void CG_EUDEMON_TALENT_UPDATE(int mode, const Long64& eudemonId);
    static void CG_MERGE_TALENT(int slot); // asks what the book in this slot of the bag can become
    static void CG_CONFIRM_MERGE_TALENT(int slot, int count);
};
