#pragma once
#include "game/features/gems/JewelNameRecord.h"
#include "game/widgets/ItemCountPopup.h"

struct ItemTemplateRecord;

// Merges gems into a better one.
class GemMergePopup : public ItemCountPopup {
public:
    GemMergePopup(const Ref<ItemInstanceRecord>& gem, const JewelNameRecord& merged);

private:
    std::string tipText() const override;
    void confirm(int bagIndex, int count) override;
    void onTemplate(const Ref<ItemTemplateRecord>& kind);

    std::string merged_; // what they become
};
