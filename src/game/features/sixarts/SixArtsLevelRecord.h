#pragma once
#include "game/data/PropertyPair.h"

// One of the six arts, as the player masters it.
struct SixArtsLevelRecord {
    int index = 0; // from 0; the request to study an art counts from 1
    int level = 0;
    std::vector<PropertyPair> propList; // what the art raises, in hundredths of a percent; windows show the first entry

    static SixArtsLevelRecord read(ByteReader& body) {
        return {body.readByte(), body.readShort(), body.readList(PropertyPair::read)};
    }
};
