#pragma once
#include "game/data/PropertyPair.h"

// One level to which a general can be cultivated, and what it takes.
struct AssistRoleLevelRecord {
    int level = 0;
    std::string name;
    int needLevel = 0; // of the general
    int needXiuwei = 0;
    std::vector<PropertyPair> propList; // SHOW_COLOR

    static AssistRoleLevelRecord read(ByteReader& body) {
        AssistRoleLevelRecord record;
        record.level = body.readShort();
        record.name = body.readUTF();
        record.needLevel = body.readShort();
        record.needXiuwei = body.readInt();
        body.readInt(); // of no use here
        record.propList = body.readList(PropertyPair::read);
        return record;
    }
};
