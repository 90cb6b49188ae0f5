#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"

// A player who wants to join the guild of this one.
struct GuildApplicantRecord : DataGridRowBase {
    Long64 playerId;
    std::string name;
    int level = 0;
    int rankLevel = 0;
    int applyTime = 0; // in the server's seconds

    bool isSame(const DataGridRowBase& other) const override {
        return Long64::compare(playerId, static_cast<const GuildApplicantRecord&>(other).playerId);
    }
};
