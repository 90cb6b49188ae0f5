#pragma once
#include "game/data/PropertyPair.h"

// One level to which a general can be cultivated, and what it takes.
struct AssistRoleLevelRecord {
    int level = 0;
    std::string name;
    int needLevel = 0;                  // the level that the general must have
    int needXiuwei = 0;                 // the player's points of cultivation that it takes
    std::vector<PropertyPair> propList; // SHOW_COLOR: the colour of the name

    static AssistRoleLevelRecord read(ByteReader& body) {
        AssistRoleLevelRecord record;
        record.level = body.readShort();
        record.name = body.readUTF();
        record.needLevel = body.readShort();
        record.needXiuwei = body.readInt();
        body.readInt(); // without a use
        record.propList = body.readList(PropertyPair::read);
        return record;
    }
};
