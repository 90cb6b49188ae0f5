/*
 * Reads a player's id and then his name from a message, passing the name through
 * StringUtil::getPlayerName before keeping it.
 */
#pragma once
#include "core/data/Long64.h"
#include "core/utils/StringUtil.h"

// Somebody who is named in the log.
struct LandlordNameRecord {
    Long64 roleId;
    std::string name;

    static LandlordNameRecord read(ByteReader& body) {
        LandlordNameRecord record;
        record.roleId = Long64::read(body);
        record.name = StringUtil::getPlayerName(body.readUTF());
        return record;
    }
};
