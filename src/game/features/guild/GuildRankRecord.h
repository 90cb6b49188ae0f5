#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"

// A guild in the list of all.
struct GuildRankRecord : DataGridRowBase {
    Long64 id;
    int rank = 0;
    std::string name;
    std::string chairName;
    int level = 0;
    int memberCount = 0;
    int memberMax = 0;
    bool hasApplied = false; // the player has applied to it

    bool isSame(const DataGridRowBase& other) const override {
        return Long64::compare(id, static_cast<const GuildRankRecord&>(other).id);
    }
};
