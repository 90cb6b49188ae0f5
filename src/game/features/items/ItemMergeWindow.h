#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/items/ItemSourceRecord.h"
#include "game/widgets/BagItemCell.h"

#include <vector>

class MergeMaterialCell;

// Shows the result of a merge, its materials, and the two ways to begin it: with all materials, or at once for the
// price of those that are missing.
class ItemMergeWindow : public WindowPanel {
public:
    ItemMergeWindow();

    static constexpr int MATERIALS = 6;
    void setResult(const Ref<ItemInstanceRecord>& item);
    // The place is 0 to 5. Without a source, it becomes empty.
    void setMaterial(int place, const Ref<ItemSourceRecord>& source, const Long64& ownerId);
    bool isMaterialMissing() const;
    void setPrice(int price);           // of the materials that are missing, in whole gold
    void setQuickVisible(bool visible); // whether the player may pay for what is missing

    Callback<void(int mergeType)> mergeCallBack; // see EquipMergeConstants
    Callback<void(const ItemSourceRecord&)> sourceCallBack;

private:
    void resultHandler(const Ref<ItemTemplateRecord>& kind);
    void onClickHandle(ItemCell& cell);

    const Ref<BagItemCell> result_;
    std::vector<Ref<MergeMaterialCell>> materials_;
    const Ref<BaseTextField> name_, nameAndGrade_, props_;
    const Ref<Button> mergeBtn_, quickBtn_;
};
