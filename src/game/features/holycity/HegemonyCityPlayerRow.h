#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "core/ui/datagrid/ListColumns.h"

class BaseTextField;

// A row with a player in the holy city and his guild. A tap opens a menu with what one can do with him.
class HegemonyCityPlayerRow : public GridListItem {
public:
    static constexpr const char* LIST_STYLE = "CityPlayerListUI_list";

    HegemonyCityPlayerRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void onClick() override;

private:
    void setText(BaseTextField& field, const std::string& text, int column);

    const ListColumns columns_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> guild_;
};
