#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// A talent that the player raises level by level.
struct ArrayTalentRecord : Object {
    static constexpr int ABILITY = 1, FORMATION = 2;

    int id = 0;
    int type = 0; // ABILITY or FORMATION
    std::string name;
    int levelFull = 0; // 1: there is no higher level
    int level = 0;
    std::string img; // its icon, among those of the items
    std::string desc;
    int rankVal = 0;   // its place in the list
    int needYueli = 0; // experience points that the next level takes
    int needLevel = 0; // the player's level that it takes
    std::vector<PropertyPair> props;

    static Ref<ArrayTalentRecord> read(ByteReader& body);
};
