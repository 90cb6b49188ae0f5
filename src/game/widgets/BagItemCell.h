#pragma once
#include "game/widgets/ItemCell.h"

// A cell with an item of the player. A press opens a menu with all that he can do with the item, and a long press tells
// about it. Where cells only show what there is to win or buy, `dragEnabled` is false, and there is no menu.
class BagItemCell : public ItemCell {
public:
    BagItemCell();

    std::string tip; // for a long press on an empty cell

    void setData(ItemInstanceRecord* item) override;
    void onPress() override;
    void showLongPressTip() override;

protected:
    virtual void openMenu(); // shows what the player can do with the item

    const Ref<SkinBitmap> cellFrame;

private:
    void onChosen(int choice);
    void askForExchange(bool isOne); // true: one item of the stack, false: all
};
