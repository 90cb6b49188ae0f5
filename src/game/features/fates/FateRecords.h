#pragma once
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// One of the five masters at whom fates are hunted.
struct FateHunterRecord {
    int index = 0; // the master's place in the scene, from 0
    std::string name;
    int price = 0; // coins for one hunt

    static FateHunterRecord read(ByteReader& body) { return {body.readByte(), body.readUTF(), body.readInt()}; }
};

// What a hunt has brought, for the line that tells the player of it.
struct FateRecord {
    static constexpr int NOBODY = -1;

    int hunterIndex = 0; // the master who has found the fate
    int color = 0;       // for QualityColors::getFateColor
    std::string name;
    int nextHunterIndex = NOBODY; // the master who has come because of the fate

    static FateRecord read(ByteReader& body) {
        return {body.readByte(), body.readByte(), body.readUTF(), body.readByte()};
    }
};

// How fates of one colour grow.
struct FateExpGroupRecord {
    int color = 0;
    int swallowExp = 0;         // what the eater of such a fate gains beside the fate's own experience
    std::vector<int> levelExps; // the experience at which such a fate reaches the levels 2, 3 ...

    static FateExpGroupRecord read(ByteReader& body) {
        return {body.readByte(), body.readInt(), body.readList(&ByteReader::readInt)};
    }
};
