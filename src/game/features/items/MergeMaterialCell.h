#pragma once
#include "game/features/items/ItemSourceRecord.h"
#include "game/widgets/BagItemCell.h"

// A material of what is to be merged: how many the player has of those that it takes. A long press tells where more of
// them are found; a tap, of which the owner hears, leads there.
class MergeMaterialCell : public BagItemCell {
public:
    void setMaterial(const Ref<ItemSourceRecord>& source, const Long64& ownerId); // nullptr empties the cell
    const Ref<ItemSourceRecord>& material() const { return source_; }
    bool isMissing() const { return isMissing_; } // some of it, at least

    void onPress() override {} // cannot be dragged: nobody has the item yet
    void showLongPressTip() override;

private:
    std::string buildTipText() const;

    Ref<ItemSourceRecord> source_;
    bool isMissing_ = false;
};
