/*
 * Builds a fixed row of cells over the bag FENGLING, where a cell's place in cells_ is also its
 * slot index in the bag. Data comes in through fill or updateCell. Gestures change nothing here:
 * they go out through putCallBack as requests, and the cells change when new data is set.
 */
#include "game/features/draug/DraugBagStrip.h"

#include "core/ui/core/PopupMenu.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/features/draug/DraugStoneCell.h"

namespace {

constexpr int GRIDWIDTH = 115;
constexpr Point FIRST = {40, 18};

} // namespace

DraugBagStrip::DraugBagStrip() : list_(make<ScrollList>("DraugGridArea_scrollRect", this, true, true, true)) {
    addAt(make<SkinBitmap>("draug_gridbg"), 0);
    for (int i = 0; i < ITEMMAX; ++i) {
        const auto cell = make<DraugStoneCell>();
        cell->packId = BagPackIds::FENGLING;
        cell->slotIndex = i;
        cell->setState(ItemTypes::OPEN);
        cell->setTakesDoubleTap(true);
        cell->doubleClickFun = {this, &DraugBagStrip::onDoubleTap};
        cell->dropFun = {this, &DraugBagStrip::onCellDrop};
        cell->setPosition(FIRST + Point{double(i * GRIDWIDTH), 0});
        list_->add(cell);
        cells_.push_back(cell);
    }
    list_->settle(); // shows the arrows of the list
}

void DraugBagStrip::updateCell(int slotIndex, ItemInstanceRecord* draug) {
    // An index outside 0 to 11 is ignored.
    if (slotIndex >= 0 && slotIndex < ITEMMAX)
        cells_[size_t(slotIndex)]->setData(draug);
}

void DraugBagStrip::fill(const std::vector<Ref<ItemInstanceRecord>>& draugs) {
    // All cells are emptied first, as the list names filled slots only and a slot missing from it
    // must not keep its old draug.
    for (const Ref<DraugStoneCell>& cell : cells_)
        cell->setData(nullptr);
    for (const Ref<ItemInstanceRecord>& draug : draugs)
        updateCell(draug->index, draug);
}

void DraugBagStrip::onDoubleTap(ItemCell& cell) {
    PopupMenu::hide();
    // An empty cell asks for nothing.
    if (cell.data())
        putCallBack(cell.packId, cell.slotIndex, BagPackIds::PET_FENGLING, -1);
}

void DraugBagStrip::onCellDrop(ItemCell& target, ItemCell& dragged) {
    putCallBack(dragged.packId, dragged.slotIndex, target.packId, target.slotIndex);
}
