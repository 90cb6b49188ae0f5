#pragma once
#include "game/data/PropertyPair.h"
#include "game/features/formation/ArrayMemberRecord.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// One formation of the player.
struct ArrayRecord : Object {
    int id = 0;
    int level = 0;
    std::string name;
    std::string desc;
    int inUse = 0; // 1 for the formation in which the player fights
    std::vector<ArrayMemberRecord> members;
    std::vector<PropertyPair> props;

    static Ref<ArrayRecord> read(ByteReader& body);
    void placeSubstitute(); // puts the substitute, whom the server names apart, among the members. `read` does it
};
