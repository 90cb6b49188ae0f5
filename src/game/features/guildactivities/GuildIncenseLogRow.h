#pragma once
#include "core/ui/datagrid/GridListItem.h"

class BaseTextField;

// Who has burnt incense, and how long ago. His name can be tapped, as in the chat.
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
