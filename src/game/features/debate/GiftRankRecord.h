#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Bytes.h"

// One of the players with the most literary talent, the best first.
struct GiftRankRecord {
    std::string name;
    int level = 0;
    int giftVal = 0;

    static GiftRankRecord read(ByteReader& body) {
        GiftRankRecord record;
        Long64::read(body); // who it is
        record.name = body.readUTF();
        record.level = body.readInt();
        record.giftVal = body.readInt();
        return record;
    }
};
