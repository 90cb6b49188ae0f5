#pragma once
#include "game/features/eudemon/EudemonNameRecord.h"
#include "game/widgets/ItemCountPopup.h"

struct ItemTemplateRecord;

// Asks how many times books of a slot are to be merged into a greater one.
class MergeCountDialog : public ItemCountPopup {
public:
    using Answer = Callback<void(int slot, int count)>;

    // What lies in the slot becomes `merged`. The key is that of a line of explanation.
    static void open(int slot, const std::string& infoKey, const EudemonNameRecord& merged, const Answer& answer);

    MergeCountDialog(const Ref<ItemInstanceRecord>& item, const std::string& infoKey, const EudemonNameRecord& merged,
                     const Answer& answer);

private:
    std::string tipText() const override;
    void confirm(int bagIndex, int count) override { answer_(bagIndex, count); }
    void onTemplate(const Ref<ItemTemplateRecord>& kind);

    std::string merged_; // its name
    const Answer answer_;
};
