#pragma once
#include "core/data/Long64.h"

// A card is named by its place in the row of drawn ones.
struct TavernMessages {
    static void CG_OPEN_TAVERN();
    static void CG_OPEN_TAVERN_COLLECT();
    static void CG_VISIT_TAVERN(int operType); // draws cards
    static void CG_SELL_HERO(int index);       // a card of kind 1,
    static void CG_HIRE_HERO(int index);       // and of any other
    static void CG_HIRE_COLLECT_HERO(int collectId, int templateId);
    static void CG_EAT_FOOD_HERO(const Long64& petId, int heroId); // the general grows by the hero
    // All who raise one of these.
    static void CG_EAT_ALL_FOOD_HERO(const Long64& petId, bool strength, bool uniqueSkill, bool intellect);
    static void CG_SELL_ALL_FOOD(int feedType, bool green, bool blue, bool purple); // 2: food, 3: well
    static void CG_DELETE_TEAM_SKILL(const Long64& petId); // no window offers this one and those below
    static void CG_SELL_FOOD(int value);
    static void CG_TAVERN_TRANSFER(int kind, const Long64& first, const Long64& second);
};
