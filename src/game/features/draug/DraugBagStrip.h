#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class DraugStoneCell;
class ItemCell;
class ScrollList;

// The twelve slots for draugs that the player carries, in a row that scrolls.
class DraugBagStrip : public Sprite, public IMouseBlocker {
public:
    static constexpr int ITEMMAX = 12;

    DraugBagStrip();

    void updateCell(int slotIndex, ItemInstanceRecord* draug); // without a draug, the slot is empty
    void fill(const std::vector<Ref<ItemInstanceRecord>>& draugs);

    // Asks for a move between two slots, where -1 is any free slot.
    Callback<void(int fromBag, int fromIndex, int toBag, int toIndex)> putCallBack;

private:
    void onDoubleTap(ItemCell& cell);
    void onCellDrop(ItemCell& target, ItemCell& dragged);

    const Ref<ScrollList> list_;
    std::vector<Ref<DraugStoneCell>> cells_;
};
