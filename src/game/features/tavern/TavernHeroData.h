#pragma once
#include "core/data/Long64.h"
#include "game/features/tavern/TavernHeroRecord.h"

#include <array>

struct PetInfoRecord;

// A general as the tavern's teachers see him: what they can raise, how often they have done so, and what they want.
struct TavernHeroData {
    static constexpr int ATTRIBUTES = 3; // strength, unique skill, intellect

    explicit TavernHeroData(const PetInfoRecord& pet);

    Long64 generalId;
    std::string petName; // in the colour of his quality
    int level = 0;
    std::array<std::string, ATTRIBUTES> attributes; // as lines
    std::string sendMaxText;                        // how often each can be raised
    std::array<int, ATTRIBUTES> dispatched{};       // and has been
    int dispatchMax = 0;
    std::string teamSkill;
    std::string teamSkillDesc;
    int teamSkillId = 0;

    static int attributeOf(const TavernCollectionHeroRecord& hero); // which one he raises; -1: none
    static int64_t lessonCost(int dispatched);                      // in coins, without a team skill
    int64_t costOf(const TavernHeroRecord& hero) const;             // in coins
};
