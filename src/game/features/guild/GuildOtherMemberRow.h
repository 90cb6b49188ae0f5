#pragma once
#include "core/ui/datagrid/ColumnRow.h"

// A member of another guild. A tap opens a menu: the player can befriend him, or talk with him.
class GuildOtherMemberRow : public ColumnRow {
public:
    GuildOtherMemberRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void onClick() override;
};
