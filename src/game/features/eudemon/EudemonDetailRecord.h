#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"

// How far the talent of an eudemon has come.
struct EudemonDetailRecord {
    Long64 eudemonId;
    int skyLayer = 0; // 1 to 8
    int step = 0;     // 1 to 16 within the layer
    int talent = 0;
    int stepProgress = 0;
    int goodsId = 0;    // the shop sells what is needed
    int needItemId = 0; // the template of it,
    std::string totalProp;
    int number = 0; // and how many of them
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
        body.readUTF(); // shown nowhere
        body.readUTF(); // shown nowhere
        record.addProps = body.readList(PropertyPair::read);
        return record;
    }
};
