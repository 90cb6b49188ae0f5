#pragma once
#include "core/data/Long64.h"
#include "runtime/base/Bytes.h"

// A row of the ranking by literary talent.
struct GiftRankRecord {
    std::string name;
    int level = 0;
    int giftVal = 0;

    static GiftRankRecord read(ByteReader& body) {
        GiftRankRecord record;
        Long64::read(body); // the player's id, which no window needs
        record.name = body.readUTF();
        record.level = body.readInt();
        record.giftVal = body.readInt();
        return record;
    }
};
