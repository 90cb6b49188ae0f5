#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

class MallGoodsCell;

// The cells of a shop, in rows that scroll. Taps, double taps and drops go out as they do from an ItemGrid.
class MallGoodsGrid : public Sprite {
public:
    explicit MallGoodsGrid(int packId);

    std::vector<Ref<MallGoodsCell>> cells;
};
