#pragma once
#include "core/data/Long64.h"
#include "core/utils/StringUtil.h"

// A player of whom the news tell.
struct LandlordNameRecord {
    Long64 roleId;
    std::string name;

    static LandlordNameRecord read(ByteReader& body) {
        const Long64 roleId = Long64::read(body);
        return {roleId, StringUtil::getPlayerName(body.readUTF())};
    }
};

// Something that has happened between landlords and labourers.
struct LandlordListRecord {
    int infoType = 0;                         // the text is "landlords_info_" and this number
    std::vector<LandlordNameRecord> nameList; // for {0}, {1} ... of the text

    static LandlordListRecord read(ByteReader& body) {
        const int infoType = body.readByte();
        return {infoType, body.readList(LandlordNameRecord::read)};
    }
};
