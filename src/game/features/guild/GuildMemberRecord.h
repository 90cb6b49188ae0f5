#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"

// Of another guild's members the server does not tell the last three figures.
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
