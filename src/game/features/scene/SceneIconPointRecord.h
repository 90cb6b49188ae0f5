#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// A scene on the world map.
struct SceneIconPointRecord : Object {
    int id = 0;
    std::string icon;
    int x = 0;
    int y = 0;
    std::vector<PropertyPair> propList;

    static Ref<SceneIconPointRecord> read(ByteReader& body);

    std::string cityDesc() const; // names the guild that holds a holy city; empty for every other scene
};
