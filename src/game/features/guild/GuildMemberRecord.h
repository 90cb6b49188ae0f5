#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"

// A member of a guild. The server tells the last three figures only of the player's own guild.
struct GuildMemberRecord : DataGridRowBase {
    Long64 memberId;
    std::string name;
    int level = 0;
    int privilege = 0; // GuildConstants::PRIV_MEMBER ...
    int rankLevel = 0;
    bool online = false;
    int totalContribution = 0;
    int todayContribution = 0;
    int lastLoginTime = 0; // in the server's seconds

    bool isSame(const DataGridRowBase& other) const override {
        return Long64::compare(memberId, static_cast<const GuildMemberRecord&>(other).memberId);
    }
};
