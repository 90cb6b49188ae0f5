#pragma once
#include "core/data/Long64.h"

// Requests of the tavern. A drawn card is named by its place in the row.
struct TavernMessages {
    static void CG_OPEN_TAVERN();
    static void CG_OPEN_TAVERN_COLLECT();
    static void CG_VISIT_TAVERN(int operType); // draws cards
    static void CG_SELL_HERO(int index);       // takes a card of kind JUNK
    static void CG_HIRE_HERO(int index);       // takes a card of any other kind
    static void CG_HIRE_COLLECT_HERO(int collectId, int templateId);
    static void CG_EAT_FOOD_HERO(const Long64& petId, int heroId); // the hero teaches the general, and leaves
    // All heroes who raise one of the ticked values teach the general.
    static void CG_EAT_ALL_FOOD_HERO(const Long64& petId, bool strength, bool uniqueSkill, bool intellect);
    // Sends all heroes of a kind and of the ticked qualities home. The kinds are FOOD and WELL.
    static void CG_SELL_ALL_FOOD(int feedType, bool green, bool blue, bool purple);

    // ---- No window offers these

    static void CG_DELETE_TEAM_SKILL(const Long64& petId);
    static void CG_SELL_FOOD(int value);
    static void CG_TAVERN_TRANSFER(int kind, const Long64& first, const Long64& second);
};
