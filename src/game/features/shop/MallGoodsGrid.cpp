/*
 * Fills a scrolling list with thirty open cells, laid out in rows by the style of the grid.
 */
#include "game/features/shop/MallGoodsGrid.h"

#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/features/shop/MallGoodsCell.h"
#include "game/widgets/ItemGrid.h"

#include <algorithm>

namespace {

constexpr int SLOTS = 30;
constexpr int COLUMN = 135;
constexpr int ROW = 130;

} // namespace

MallGoodsGrid::MallGoodsGrid(int packId) {
    const auto list = make<ScrollList>("mall_grids_scroll", this, false, true, true);
    const StyleRecord place = ResourceStore::getStyle("mallGrid");
    // At least one in a row, since the number divides below.
    const int inRow = std::max(place.number(LayoutKeys::ROWMAX), 1);
    for (int slot = 0; slot < SLOTS; ++slot) {
        const auto cell = make<MallGoodsCell>();
        cell->packId = packId;
        cell->slotIndex = slot;
        cell->setState(ItemTypes::OPEN);
        // With 4 in a row, slot 9 stands in column 1 of row 2, 135 to the right of the first cell
        // and 260 below it.
        cell->setPosition(place.x + slot % inRow * COLUMN, place.y + slot / inRow * ROW);
        ItemGrid::announce(*cell);
        list->add(cell);
        cells.push_back(cell);
    }
    list->settle(); // its arrows show that there is more
}
