#pragma once
#include "game/data/ItemInstanceRecord.h"

// What the windows for gems are about.
class GemStoneController : public Object {
public:
    Ref<ItemInstanceRecord> selectedGem; // that the player wants to merge or transfer

    void clear() { selectedGem = nullptr; }
};
