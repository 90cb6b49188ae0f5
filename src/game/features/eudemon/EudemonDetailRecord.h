#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"

// The talent of an eudemon, and what the next lesson takes.
struct EudemonDetailRecord {
    Long64 eudemonId;
    int skyLayer = 0; // 1 to 8
    int step = 0;     // 1 to 16 within the layer: eight up, and eight down
    int talent = 0;
    int stepProgress = 0;
    int goodsId = 0;    // the goods of the shop that sell the books for a lesson
    int needItemId = 0; // the template of these books
    std::string totalProp;
    int number = 0; // how many books a lesson takes
    int stepProgressMax = 0;
    std::vector<PropertyPair> addProps;

    static EudemonDetailRecord read(ByteReader& body) {
        EudemonDetailRecord record;
        record.eudemonId = Long64::read(body);
        record.skyLayer = body.readInt();
        record.step = body.readInt();
        record.talent = body.readInt();
        record.stepProgress = body.readInt();
        record.goodsId = body.readInt();
        record.needItemId = body.readInt();
        record.totalProp = body.readUTF();
        record.number = body.readInt();
        record.stepProgressMax = body.readInt();
        body.readUTF(); // no window shows this text and the next one
        body.readUTF();
        record.addProps = body.readList(PropertyPair::read);
        return record;
    }
};
