#pragma once
#include "core/ui/datagrid/ColumnRow.h"

// An entry of the guild's log. Its players and items can be tapped, as in the chat.
class GuildLogRow : public ColumnRow {
public:
    GuildLogRow();

    void setData(const Ref<DataGridRowBase>& data) override;

private:
    const Ref<BaseTextField> line_;
    const Ref<BaseTextField> time_;
};
