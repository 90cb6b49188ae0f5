/*
 * Lays out one cell per slot in a scrolling list and keeps a text of used and available slots
 * current. Items come in either by slot or packed in a given order; in the second case each cell
 * takes over the slot of its item. showUsed() follows each change and counts the cells that hold
 * data. Taps and drops leave as notifications that carry the cells themselves.
 */
#include "game/widgets/ItemGrid.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/widgets/BagItemCell.h"

#include <algorithm>

namespace {

constexpr int COLUMN = 135;
constexpr int ROW = 130;
constexpr int ANY_SLOT = -1;       // for the server
constexpr int FIRST_CAPACITY = 18; // of a new player, until the server has told another one

void onTap(ItemCell& cell) {
    NotificationBus::sendNotification(NotificationIds::ONCLICK_GRID, &cell);
}

void onDoubleTap(ItemCell& cell) {
    NotificationBus::sendNotification(NotificationIds::ONDOUBLE_CLICK_GRID, &cell);
}

void onDrop(ItemCell& target, ItemCell& dragged) {
    NotificationBus::sendNotification(NotificationIds::ONPUT_GRID, &target, &dragged);
}

} // namespace

ItemGrid::ItemGrid(int packId, int slots, const Look& look)
    : packId_(packId), look_(look), used_(BaseTextField::styled(look.used)),
      list_(make<ScrollList>(look.list, this, false, true, true)) {
    while (int(cells.size()) < slots)
        addCell();
    list_->settle(); // its arrows show that there is more
    if (look.used.empty())
        return;
    // The right edge is taken before the first text goes in, as showUsed() aligns to it from then
    // on.
    usedEnd_ = used_->x() + used_->width();
    add(used_);
    showUsed();
}

void ItemGrid::addCell() {
    const StyleRecord place = ResourceStore::getStyle(look_.cells);
    // A style without a usable rowMax would otherwise lead to a division by zero below.
    const int inRow = std::max(place.number(LayoutKeys::ROWMAX), 1);
    const int slot = int(cells.size());
    const Ref<BagItemCell> cell = make<BagItemCell>();
    cell->packId = packId_;
    cell->slotIndex = slot;
    // With 5 in a row, slot 7 stands in column 2 of row 1, counted from 0: 270 to the right of the
    // first cell and 130 below it.
    cell->setPosition(place.x + slot % inRow * COLUMN, place.y + slot / inRow * ROW);
    announce(*cell);
    list_->add(cell);
    cells.push_back(cell);
}

void ItemGrid::announce(ItemCell& cell) {
    cell.setTakesDoubleTap(true);
    cell.clickFun = &onTap;
    cell.doubleClickFun = &onDoubleTap;
    cell.dropFun = &onDrop;
}

void ItemGrid::fill(const std::vector<Ref<ItemInstanceRecord>>& items) {
    // Starts out all null, so slots that no item names are emptied. Items whose index lies outside
    // the cells are left out; of two with the same index the later one wins.
    std::vector<ItemInstanceRecord*> bySlot(cells.size());
    for (const Ref<ItemInstanceRecord>& item : items)
        if (item->index >= 0 && size_t(item->index) < cells.size())
            bySlot[item->index] = item;
    for (size_t slot = 0; slot < cells.size(); ++slot)
        cells[slot]->setData(bySlot[slot]);
    showUsed();
}

void ItemGrid::fillInOrder(const std::vector<Ref<ItemInstanceRecord>>& items) {
    while (cells.size() < items.size())
        addCell();
    for (size_t i = 0; i < cells.size(); ++i) {
        ItemInstanceRecord* item = i < items.size() ? items[i].get() : nullptr;
        cells[i]->slotIndex = item ? item->index : ANY_SLOT;
        cells[i]->setState(ItemTypes::OPEN);
        cells[i]->setData(item);
    }
    showUsed();
}

void ItemGrid::setItem(int slot, ItemInstanceRecord* item) {
    if (slot < 0 || size_t(slot) >= cells.size())
        return;
    cells[slot]->setData(item);
    showUsed();
}

void ItemGrid::setCapacity(int capacity) {
    capacity_ = capacity;
    // Goes by slotIndex, not by place in the list: after fillInOrder() the two can differ, and a
    // cell with ANY_SLOT is open at any capacity from 0 up.
    for (const Ref<BagItemCell>& cell : cells)
        cell->setState(cell->slotIndex < capacity ? ItemTypes::OPEN : ItemTypes::CLOSE);
    showUsed();
}

int ItemGrid::usedCount() const {
    return int(std::count_if(cells.begin(), cells.end(), [](const Ref<BagItemCell>& cell) { return cell->data(); }));
}

void ItemGrid::showUsed() {
    used_->singleLineHtml(
        ResourceStore::getLang("grid_usedNum", {usedCount(), capacity_ ? capacity_ : FIRST_CAPACITY}));
    // The text grows to the left: with the edge at 300, a text 80 wide starts at 220.
    used_->setX(usedEnd_ - used_->textWidth());
}
