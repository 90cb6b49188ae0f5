#pragma once
#include "core/ui/datagrid/ColumnRow.h"

// Something that has happened in the guild. Players and items in it can be tapped, as in the chat.
class GuildLogRow : public ColumnRow {
public:
    GuildLogRow();

    void setData(const Ref<DataGridRowBase>& data) override;

private:
    const Ref<BaseTextField> line_;
    const Ref<BaseTextField> time_;
};
