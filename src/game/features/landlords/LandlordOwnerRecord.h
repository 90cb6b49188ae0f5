#pragma once
#include "core/data/Long64.h"
#include "core/utils/StringUtil.h"
#include "game/data/PropertyPair.h"

// The landlord for whom the player works.
struct LandlordOwnerRecord {
    Long64 ownerId;
    std::string name;
    std::string figure; // the name of its animation
    std::string guildName;
    int level = 0;
    std::vector<PropertyPair> properties; // TIME: the landlord has no time to talk until then

    static LandlordOwnerRecord read(ByteReader& body) {
        LandlordOwnerRecord record;
        record.ownerId = Long64::read(body);
        record.name = StringUtil::getPlayerName(body.readUTF());
        record.figure = body.readUTF();
        record.guildName = body.readUTF();
        record.level = body.readInt();
        record.properties = body.readList(PropertyPair::read);
        return record;
    }
};
