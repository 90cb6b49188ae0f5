#pragma once
#include <string>
#include <vector>

class DisplayObject;

// The columns of a list. Its head and its rows place their cells by the same widths, which a style names:
//
//   <guild_list x="20" y="100" w="650" h="400" column="70,210,180"/>
//
//   const ListColumns columns("guild_list");
//   name_->fitText(guild.name, columns.width(1));
//   columns.centre(*name_, 1, 60);
class ListColumns {
public:
    explicit ListColumns(const std::string& styleName);

    int count() const { return int(widths_.size()); }
    double left(int column) const; // a column that does not exist is 0 wide and lies behind the last one
    double width(int column) const;
    double width() const { return left(count()); } // of all columns together

    // Puts a cell into the middle of a column and of a row of that height; of a text field, the text itself.
    void centre(DisplayObject& cell, int column, double rowHeight) const;

private:
    std::vector<double> widths_;
};
