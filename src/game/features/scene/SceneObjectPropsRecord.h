#pragma once
#include "game/data/PropertyPair.h"

// The looks of a building in a scene.
struct SceneObjectPropsRecord {
    int id = 0; // the building's
    std::string objectImg;
    std::vector<PropertyPair> propList;

    static SceneObjectPropsRecord read(ByteReader& body) {
        return {body.readInt(), body.readUTF(), body.readList(PropertyPair::read)};
    }
};
