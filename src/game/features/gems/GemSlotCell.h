#pragma once
#include "game/widgets/BagItemCell.h"

// A socket for a gem. It shows a lock until the player has opened it.
class GemSlotCell : public BagItemCell {
public:
    GemSlotCell();
    void setState(int state) override;

private:
    const Ref<SkinBitmap> lock_;
};
