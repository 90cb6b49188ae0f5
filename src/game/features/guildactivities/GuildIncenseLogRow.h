#pragma once
#include "core/ui/datagrid/GridListItem.h"

class BaseTextField;

// A row of the incense log: who has burnt incense, and how long ago. Names can be tapped, as in the chat.
class GuildIncenseLogRow : public GridListItem {
public:
    GuildIncenseLogRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    double rowHeight() const override;
    void onClick() override {}

private:
    const Ref<BaseTextField> time_;
    const Ref<BaseTextField> line_;
};
