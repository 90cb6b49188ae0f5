#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// A general in short, the player's own hero included. His current values are in the property maps of the player
// property store; the roster copies them there.
struct PetInfoRecord : Object {
    Long64 petId;
    int leaderFlag = 0;  // GamePropertyKeys::LEADER for the player's own hero
    int inFormation = 0; // 1 while he stands in the current array
    std::string name;
    int level = 0;
    std::string bodyImg; // head and figure are named after it
    int job = 0;
    int curHp = 0;
    int hpMax = 0;
    Long64 curExp;
    Long64 levelUpExp; // what the next level needs
    std::string skillName;
    std::string skillDesc;
    int strength = 0;
    int intellect = 0;
    int uniqueSkill = 0;
    std::vector<PropertyPair> props;

    static Ref<PetInfoRecord> read(ByteReader& body);
};
