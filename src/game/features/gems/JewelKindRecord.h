#pragma once
#include "game/data/PropertyPair.h"

#include <string>
#include <vector>

// The set of gems of one colour, and what it gives to a general whose whole equipment holds them.
struct JewelKindRecord {
    int colorType = 0; // see QualityColors
    std::string name;
    std::vector<PropertyPair> properties;

    static JewelKindRecord read(ByteReader& body) {
        const int colorType = body.readInt();
        const std::string name = body.readUTF();
        return {colorType, name, body.readList(PropertyPair::readLongKey)};
    }
};
