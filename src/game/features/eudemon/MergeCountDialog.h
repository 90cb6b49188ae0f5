#pragma once
#include "game/widgets/ItemCountPopup.h"

struct ItemTemplateRecord;

// Asks how many times the talent books of a slot are to be merged into a greater one.
class MergeCountDialog : public ItemCountPopup {
public:
    static void open(int slot, int merged); // of the player's bag; the template of the greater book

    MergeCountDialog(const Ref<ItemInstanceRecord>& item, int merged);

private:
    std::string tipText() const override;
    void confirm(int bagIndex, int count) override;
    void onTemplate(const Ref<ItemTemplateRecord>& kind);

    std::string merged_; // its name
};
