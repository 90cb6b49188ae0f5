#pragma once
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// One of the five masters at whom fates are hunted.
struct FateHunterRecord {
    int index = 0; // his place, from 0
    std::string name;
    int price = 0; // of one hunt

    static FateHunterRecord read(ByteReader& body) { return {body.readByte(), body.readUTF(), body.readInt()}; }
};

// A fate that a hunt has brought, as the scene tells of it.
struct FateRecord {
    static constexpr int NOBODY = -1;

    int hunterIndex = 0; // where it was got
    int color = 0;       // for QualityColors::getFateColor
    std::string name;
    int nextHunterIndex = NOBODY; // who has come because of it

    static FateRecord read(ByteReader& body) {
        return {body.readByte(), body.readByte(), body.readUTF(), body.readByte()};
    }
};

// How fates of one colour grow.
struct FateExpGroupRecord {
    int color = 0;
    int swallowExp = 0;         // what one of them is worth to the fate that swallows it, beside its own experience
    std::vector<int> levelExps; // from which experience on it has the level 2, 3 ...

    static FateExpGroupRecord read(ByteReader& body) {
        return {body.readByte(), body.readInt(), body.readList(&ByteReader::readInt)};
    }
};
