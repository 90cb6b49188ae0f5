/*
 * Turns the comma-separated column widths of a style into positions, so that the cells of
 * different rows line up. The constructor reads the widths once, and centre builds on left and
 * width.
 */
#include "core/ui/datagrid/ListColumns.h"

#include "core/res/ResourceStore.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/display/TextField.h"

#include <numeric>

namespace {

constexpr double GUTTER = 2; // from a field's edge to its text

} // namespace

ListColumns::ListColumns(const std::string& styleName) {
    const std::string widths = ResourceStore::getStyle(styleName).text("column");
    if (!widths.empty())
        for (const std::string& width : split(widths, ","))
            widths_.push_back(std::max(0.0, toNumber(trim(width))));
}

// With widths 70, 210 and 180, column 2 begins at 70 + 210 = 280; the clamp turns -1 into 0, and 9
// into 3, which gives 460.
double ListColumns::left(int column) const {
    return std::accumulate(widths_.begin(), widths_.begin() + std::clamp(column, 0, count()), 0.0);
}

double ListColumns::width(int column) const {
    return column >= 0 && column < count() ? widths_[column] : 0;
}

void ListColumns::centre(DisplayObject& cell, int column, double rowHeight) const {
    const TextField* text = dynamic_cast<const TextField*>(&cell);
    const Point size = text ? Point{text->textWidth() + 2 * GUTTER, text->textHeight() + 2 * GUTTER}
                            : Point{cell.width(), cell.height()};
    cell.setPosition(left(column) + (width(column) - size.x) / 2, (rowHeight - size.y) / 2);
}
