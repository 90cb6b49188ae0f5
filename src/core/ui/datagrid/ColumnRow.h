#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "core/ui/datagrid/ListColumns.h"

#include <cstdint>

class BaseTextField;

// A row of a list with columns: a text in the middle of each, and a thin line below. What a subclass adds stands behind
// the last text.
//
//   GuildRow::GuildRow() : ColumnRow("guild_list", 60) {}
//   void GuildRow::setData(const Ref<DataGridRowBase>& data) {
//       ColumnRow::setData(data);
//       if (const Ref<Guild> guild = data.as<Guild>())
//           setTexts({guild->name, std::to_string(guild->level)}, QualityColors::WHITE);
//   }
class ColumnRow : public GridListItem {
public:
    // As wide as the list of that style. The columns are its own too, unless another style has them.
    ColumnRow(const std::string& listStyle, int height, int letterSize = 18, const std::string& columnStyle = "");

protected:
    void setTexts(const std::vector<std::string>& texts, uint32_t colour); // plain; one that is too long ends in "…"

    const ListColumns columns;

private:
    const int letterSize_;
    std::vector<Ref<BaseTextField>> texts_;
};
