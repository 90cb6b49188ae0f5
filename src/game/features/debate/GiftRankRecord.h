#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Bytes.h"

// One of the players with the most literary talent, the best first.
struct GiftRankRecord {
    Long64 uid;
    std::string name;
    int level = 0;
    int giftVal = 0;

    static GiftRankRecord read(ByteReader& body) {
        GiftRankRecord record;
        record.uid = Long64::read(body);
        record.name = body.readUTF();
        record.level = body.readInt();
        record.giftVal = body.readInt();
        return record;
    }
};
