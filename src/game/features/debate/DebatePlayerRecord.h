#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"

// Who has chosen an answer.
struct DebatePlayerRecord {
    Long64 uid;
    std::string name;
    std::vector<PropertyPair> propertyPairs;

    static DebatePlayerRecord read(ByteReader& body) {
        DebatePlayerRecord record;
        record.uid = Long64::read(body);
        record.name = body.readUTF();
        record.propertyPairs = body.readList(PropertyPair::readLongKey);
        return record;
    }
};
