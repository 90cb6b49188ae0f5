#pragma once
#include "game/widgets/ItemCell.h"

// A place for one fate, in the bag or with a general. It shows the fate's icon, name and level.
class FateSlotItemCell : public ItemCell {
public:
    static constexpr int FENG = 1;    // a general's cell, sealed until he has the level for it
    static constexpr int SUO = 2;     // a cell of the bag that is not bought yet
    static constexpr int DEFAULT = 3; // an open cell
    static constexpr int GOLDEN = 6;  // the colour of a fate that gives more than one thing

    FateSlotItemCell(int bagId, int slot);

    // The fate in the cell. An empty cell has an empty name and zeros, and so have name and colour until the server has
    // told what kind of fate it is.
    const std::string& itemName() const { return itemName_; }
    int level() const;
    int color() const { return color_; } // its grade, for QualityColors::getFateColor
    std::string nameHtml() const;        // the name in the colour of its grade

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
