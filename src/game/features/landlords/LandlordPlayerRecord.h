#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/PropertyPair.h"

// A player in one of the lists. Each list has properties of its own.
struct LandlordPlayerRecord : DataGridRowBase {
    Long64 roleId;
    std::string roleName;
    int level = 0;
    std::string headIcon;
    std::vector<PropertyPair> properties; // IDENTITY, JOB, EXP, TIME, MASTER, LANDOWNER_GUILD_NAME ...
    int receivedAt = 0;                   // server second in which the record came

    static Ref<LandlordPlayerRecord> read(ByteReader& body);

    std::string property(int key) const { return PropertyPair::getProByKey(properties, key); }
    bool isSame(const DataGridRowBase& other) const override;

    // ---- Of a labourer at work

    bool hasEscaped() const { return roleName.empty(); }
    // The experience that the labourer has earned: what the server has said, and his daily yield spread evenly since.
    int experience() const;
    int restPrice() const; // gold for doing all the rest of the work at once; 0 when all is done
};
