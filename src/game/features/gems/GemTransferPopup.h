#pragma once
#include "game/features/gems/JewelNameRecord.h"
#include "game/widgets/ItemCountPopup.h"

#include <vector>

class DropDownList;

// Changes gems into those of another kind, which the player chooses.
class GemTransferPopup : public ItemCountPopup {
public:
    GemTransferPopup(const Ref<ItemInstanceRecord>& gem, const std::vector<JewelNameRecord>& jewels);

private:
    std::string tipText() const override;
    void confirm(int bagIndex, int count) override;

    std::string source_; // the name of the gems that the player has
    std::vector<JewelNameRecord> targets_;
    const Ref<DropDownList> choice_;
};
