#pragma once
#include "game/widgets/ItemCell.h"

// A place for one fate: in the bag, or with a general. It shows the fate's icon, name and level.
class FateSlotItemCell : public ItemCell {
public:
    static constexpr int FENG = 1;    // sealed until the general has the level for it
    static constexpr int SUO = 2;     // of the bag, and not bought yet
    static constexpr int DEFAULT = 3; // open
    static constexpr int GOLDEN = 6;  // the colour of a fate that gives more than one thing

    FateSlotItemCell(int bagId, int slot);

    // What the fate is called, how far it has grown, and its grade for QualityColors::getFateColor. Nothing of an empty
    // cell, and the name and colour only when the server has told of the kind.
    const std::string& itemName() const { return itemName_; }
    int level() const;
    int color() const { return color_; }
    std::string nameHtml() const; // in its colour

    void setState(int state) override;
    void setData(ItemInstanceRecord* fate) override;
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) override;
    void onClick() override { tapped(); }
    void showLongPressTip() override;

    static int colorOf(const ItemInstanceRecord& fate, const ItemTemplateRecord& kind);

private:
    bool letsListScroll() const override { return false; } // the general stands beside the bag
    void showTexts();
    std::string tip() const;

    const Ref<BaseTextField> nameText_;
    const Ref<BaseTextField> levelText_;
    std::string itemName_;
    int color_ = 0;
};
