#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "runtime/display/Sprite.h"

#include <vector>

class BagItemCell;

// Cells that show what there is to win, row by row from the upper left. They can be held for their tips, and no more.
class PrizeCells : public Sprite {
public:
    PrizeCells(int count, int columns, int gap);

    void setItems(const std::vector<Ref<ItemInstanceRecord>>& items); // items beyond the last cell are not shown

private:
    std::vector<Ref<BagItemCell>> cells_;
};
