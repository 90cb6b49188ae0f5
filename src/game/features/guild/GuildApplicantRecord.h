#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"

// Somebody who wants to join the player's guild.
struct GuildApplicantRecord : DataGridRowBase {
    Long64 playerId;
    std::string name;
    int sex = 0;
    int level = 0;
    int rankLevel = 0;
    bool online = false;
    int applyTime = 0; // in the server's seconds

    bool isSame(const DataGridRowBase& other) const override {
        return Long64::compare(playerId, static_cast<const GuildApplicantRecord&>(other).playerId);
    }
};
