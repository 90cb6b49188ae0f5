#pragma once
#include "core/data/Long64.h"

struct SkillStoneEffectRecord {
    std::string img; // an item's icon
    std::string desc;

    static SkillStoneEffectRecord read(ByteReader& body) { return {body.readUTF(), body.readUTF()}; }
};

// How far the weapon of a general is refined.
struct SkillStoneRecord {
    Long64 generalId;
    int level = 0;
    int curExp = 0;
    int maxExp = 0;            // the experience that the next level needs
    int refineCost = 0;        // in refine stones
    std::string refineDesc;    // what the level gives
    bool levelTipFlag = false; // whether there is more to tell about the level
    std::vector<SkillStoneEffectRecord> refineEffects;

    static SkillStoneRecord read(ByteReader& body);
};
