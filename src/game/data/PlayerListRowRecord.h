/*
 * A data grid row for another player, matched by role id alone.
 */
#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/PropertyPair.h"

// Another player who is in the same scene.
struct PlayerListRowRecord : DataGridRowBase {
    Long64 roleId;
    std::string roleName;
    int level = 0;
    int sex = 0;
    std::vector<PropertyPair> props; // SHOW_COLOR, CITY_GUILD_NAME ...

    static Ref<PlayerListRowRecord> read(ByteReader& body);
    bool isSame(const DataGridRowBase& other) const override {
        // The cast is unchecked, so the other row must be a PlayerListRowRecord too.
        return Long64::compare(roleId, static_cast<const PlayerListRowRecord&>(other).roleId);
    }
};
