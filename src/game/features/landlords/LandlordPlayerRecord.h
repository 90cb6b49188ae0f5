#pragma once
#include "core/data/Long64.h"
#include "core/utils/StringUtil.h"
#include "game/data/PropertyPair.h"

// Somebody in one of the lists. Which properties he has depends on the list.
struct LandlordPlayerRecord {
    Long64 roleId;
    std::string roleName; // empty: he has escaped
    int level = 0;
    std::string headIcon;
    std::vector<PropertyPair> properties; // IDENTITY, JOB, EXP, TIME, MASTER, LANDOWNER_GUILD_NAME ...

    static LandlordPlayerRecord read(ByteReader& body) {
        LandlordPlayerRecord record;
        record.roleId = Long64::read(body);
        record.roleName = StringUtil::getPlayerName(body.readUTF());
        record.level = body.readInt();
        record.headIcon = body.readUTF();
        record.properties = body.readList(PropertyPair::read);
        return record;
    }
};
