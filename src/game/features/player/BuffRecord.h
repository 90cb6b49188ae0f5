#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

#include <string>
#include <vector>

// Something that does the player good for a while.
struct BuffRecord : Object {
    int id = 0;
    std::string name;
    int iconId = 0;
    int kind = 0;
    std::string desc;
    int extra = 0;
    std::string effectText; // what it does now
    std::vector<PropertyPair> propList;

    static Ref<BuffRecord> read(ByteReader& body);
};
