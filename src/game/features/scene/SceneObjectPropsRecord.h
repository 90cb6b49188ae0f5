#pragma once
#include "game/data/PropertyPair.h"

// How a building of a scene looks.
struct SceneObjectPropsRecord {
    int id = 0; // the building's
    std::string objectImg;
    std::vector<PropertyPair> propList;

    static SceneObjectPropsRecord read(ByteReader& body) {
        return {body.readInt(), body.readUTF(), body.readList(PropertyPair::read)};
    }
};
