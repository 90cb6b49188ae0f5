#pragma once
#include "game/widgets/ItemMergePopup.h"

struct JewelNameRecord;

// Asks how many times gems are to be merged into a greater one.
class GemMergePopup : public ItemMergePopup {
public:
    GemMergePopup(const Ref<ItemInstanceRecord>& gem, const JewelNameRecord& merged);
};
