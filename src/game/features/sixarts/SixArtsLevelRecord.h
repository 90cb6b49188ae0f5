#pragma once
#include "game/data/PropertyPair.h"

// One of the six arts, as the player masters it.
struct SixArtsLevelRecord {
    int index = 0; // the server counts from 0; the request to study an art from 1
    int level = 0;
    std::vector<PropertyPair> propList; // what it raises, in hundredths of a percent; only the first one is shown

    static SixArtsLevelRecord read(ByteReader& body) {
        return {body.readByte(), body.readShort(), body.readList(PropertyPair::read)};
    }
};
