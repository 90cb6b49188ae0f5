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
constexpr int FIRST_CAPACITY = 18; // of a new player, until the server has told another one

std::vector<Ref<BagItemCell>> makeCells(int packId, int slots) {
    std::vector<Ref<BagItemCell>> cells;
    for (int slot = 0; slot < slots; ++slot) {
        const Ref<BagItemCell> cell = make<BagItemCell>();
        cell->packId = packId;
        cell->slotIndex = slot;
        ItemGrid::announce(*cell);
        cells.push_back(cell);
    }
    return cells;
}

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
    : cells(makeCells(packId, slots)), used_(make<BaseTextField>()),
      list_(make<ScrollList>(look.list, this, false, true, true)) {
    const StyleRecord place = ResourceStore::getStyle(look.cells);
    const int inRow = std::max(place.number(LayoutKeys::ROWMAX), 1);
    for (int slot = 0; slot < slots; ++slot) {
        cells[slot]->setPosition(place.x + slot % inRow * COLUMN, place.y + slot / inRow * ROW);
        list_->add(cells[slot]);
    }
    list_->settle(); // its arrows show that there is more
    used_->setStyleName(look.used);
    usedEnd_ = used_->x() + used_->width();
    add(used_);
    showUsed();
}

void ItemGrid::announce(ItemCell& cell) {
    cell.setTakesDoubleTap(true);
    cell.clickFun = &onTap;
    cell.doubleClickFun = &onDoubleTap;
    cell.dropFun = &onDrop;
}

void ItemGrid::fill(const std::vector<Ref<ItemInstanceRecord>>& items) {
    std::vector<ItemInstanceRecord*> bySlot(cells.size());
    for (const Ref<ItemInstanceRecord>& item : items)
        if (item->index >= 0 && size_t(item->index) < cells.size())
            bySlot[item->index] = item;
    for (size_t slot = 0; slot < cells.size(); ++slot)
        cells[slot]->setData(bySlot[slot]);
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
    for (const Ref<BagItemCell>& cell : cells)
        cell->setState(cell->slotIndex < capacity ? ItemTypes::OPEN : ItemTypes::CLOSE);
    showUsed();
}

int ItemGrid::usedCount() const {
    return int(std::count_if(cells.begin(), cells.end(), [](const Ref<BagItemCell>& cell) { return cell->data(); }));
}

void ItemGrid::clear() {
    fill({});
    setCapacity(0);
}

void ItemGrid::showUsed() {
    used_->singleLineHtml(
        ResourceStore::getLang("grid_usedNum", {usedCount(), capacity_ ? capacity_ : FIRST_CAPACITY}));
    used_->setX(usedEnd_ - used_->textWidth());
}
