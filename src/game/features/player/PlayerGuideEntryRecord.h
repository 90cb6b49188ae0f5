#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// One way to become stronger, as the battle-power guide lists them.
struct PlayerGuideEntryRecord {
    int funcId = 0; // which window a tap on it opens
    std::string category;
    std::string desc;

    static PlayerGuideEntryRecord read(ByteReader& body) { return {body.readInt(), body.readUTF(), body.readUTF()}; }
};
