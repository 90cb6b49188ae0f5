#include "game/widgets/PrizeCells.h"

#include "game/widgets/BagItemCell.h"

PrizeCells::PrizeCells(int count, int columns, int gap) {
    for (int i = 0; i < count; ++i) {
        const Ref<BagItemCell> cell = make<BagItemCell>();
        cell->setState(ItemTypes::OPEN);
        cell->dragEnabled = false;
        cell->setPosition(i % columns * (cell->width() + gap), double(i / columns) * (cell->height() + gap));
        cells_.push_back(cell);
        add(cell);
    }
}

void PrizeCells::setItems(const std::vector<Ref<ItemInstanceRecord>>& items) {
    for (size_t i = 0; i < cells_.size(); ++i)
        cells_[i]->setData(i < items.size() ? items[i].get() : nullptr);
}
