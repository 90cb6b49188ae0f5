#pragma once
#include "runtime/base/Bytes.h"

#include <vector>

// What the wheel offers, and what a throw costs.
struct GodDartStateRecord {
    int curTimes = 0;   // throws that the player has made
    int timesLimit = 0; // throws that a player may make
    int dartCost = 0;
    int yuanbaoCost = 0;
    std::vector<int> prizeList; // amounts of yuanbao, one for each sector, clockwise
    int startTime = 0;          // the event's, in seconds since 1970
    int finishTime = 0;

    static GodDartStateRecord read(ByteReader& body) {
        GodDartStateRecord record;
        record.curTimes = body.readInt();
        record.timesLimit = body.readInt();
        record.dartCost = body.readInt();
        record.yuanbaoCost = body.readInt();
        record.prizeList = body.readList(&ByteReader::readInt);
        record.startTime = body.readInt();
        record.finishTime = body.readInt();
        return record;
    }
};
