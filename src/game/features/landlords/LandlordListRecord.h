#pragma once
#include "core/data/Long64.h"
#include "core/utils/StringUtil.h"

// What has happened between landlords and labourers.
struct LandlordListRecord {
    int infoType = 0;               // the text is "landlords_info_" and this number
    std::vector<std::string> names; // for {0}, {1} ...

    static LandlordListRecord read(ByteReader& body) {
        return {body.readByte(), body.readList([](ByteReader& player) {
                    Long64::read(player); // who it is
                    return StringUtil::getPlayerName(player.readUTF());
                })};
    }
};
