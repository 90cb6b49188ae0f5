#pragma once
#include "core/ui/datagrid/ListColumns.h"
#include "runtime/display/Sprite.h"

// The titles above the columns of a list, with a line below. It stands right above the list of that style.
class ColumnHead : public Sprite {
public:
    static constexpr int HEIGHT = 30;

    ColumnHead(const std::string& listStyle, const std::vector<std::string>& titleKeys,
               const std::string& columnStyle = ""); // as for a ColumnRow
};
