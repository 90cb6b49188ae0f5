#pragma once
#include "game/features/landlords/LandlordNameRecord.h"

// What has happened between landlords and labourers.
struct LandlordListRecord {
    int infoType = 0;                         // the text is "landlords_info_" and this number
    std::vector<LandlordNameRecord> nameList; // for {0}, {1} ...

    static LandlordListRecord read(ByteReader& body) {
        LandlordListRecord record;
        record.infoType = body.readByte();
        record.nameList = body.readList(LandlordNameRecord::read);
        return record;
    }
};
