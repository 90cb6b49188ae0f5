#pragma once
#include "game/widgets/ItemCountPopup.h"

struct ItemTemplateRecord;

// Asks how many times items of the player's bag are to be merged into a greater one.
class ItemMergePopup : public ItemCountPopup {
public:
    using Answer = Callback<void(int slot, int count)>;

    // So many of the item become one of the kind `merged`. The key is that of a line of explanation.
    ItemMergePopup(const Ref<ItemInstanceRecord>& item, int itemsEach, int merged, const std::string& infoKey,
                   const Answer& answer);

private:
    std::string tipText() const override;
    void confirm(int bagIndex, int count) override { answer_(bagIndex, count); }
    void onTemplate(const Ref<ItemTemplateRecord>& kind);

    std::string merged_; // its name
    const Answer answer_;
};
