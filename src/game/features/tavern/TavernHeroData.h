#pragma once
#include "core/data/Long64.h"
#include "game/features/tavern/TavernHeroRecord.h"

#include <array>

struct PetInfoRecord;

// A general as the tavern's teachers see him: the values that they can raise, how often they have done so, and what the
// next lesson costs.
struct TavernHeroData {
    static constexpr int ATTRIBUTES = 3; // strength, unique skill, intellect

    explicit TavernHeroData(const PetInfoRecord& pet);

    Long64 generalId;
    std::string petName; // in the colour of the hero's quality
    int level = 0;
    std::array<std::string, ATTRIBUTES> attributes; // a line of text for each value
    std::string sendMaxText;                        // a line of text for dispatchMax
    std::array<int, ATTRIBUTES> dispatched{};       // how often each value has been raised
    int dispatchMax = 0;                            // how often each value can be raised
    std::string teamSkill;
    std::string teamSkillDesc;
    int teamSkillId = 0;

    static int attributeOf(const TavernCollectionHeroRecord& hero); // the value that the hero raises; -1: none
    static int64_t lessonCost(int dispatched);                      // in coins, when no team skill is taught
    int64_t costOf(const TavernHeroRecord& hero) const;             // in coins
};
