#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/PropertyPair.h"

// Somebody in one of the lists. Which properties he has depends on the list.
struct LandlordPlayerRecord : DataGridRowBase {
    Long64 roleId;
    std::string roleName;
    int level = 0;
    std::string headIcon;
    std::vector<PropertyPair> properties; // IDENTITY, JOB, EXP, TIME, MASTER, LANDOWNER_GUILD_NAME ...
    int receivedAt = 0;                   // in server seconds

    static Ref<LandlordPlayerRecord> read(ByteReader& body);

    std::string property(int key) const { return PropertyPair::getProByKey(properties, key); }
    bool isSame(const DataGridRowBase& other) const override;

    // ---- Of a labourer at work

    bool hasEscaped() const { return roleName.empty(); }
    // What he has earned: as much as the server said, and since then evenly as much as he earns in a day.
    int experience() const;
};
