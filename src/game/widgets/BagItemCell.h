#pragma once
#include "game/widgets/ItemCell.h"

// An item that the player has: a press opens the menu of what he can do with it, and holding it tells him all about it.
// Where cells only show what there is to win or buy, `dragEnabled` is false: then there is no menu.
class BagItemCell : public ItemCell {
public:
    BagItemCell();

    std::string tip; // what an empty cell says while it is held

    void setData(ItemInstanceRecord* item) override;
    void onPress() override;
    void showLongPressTip() override;

protected:
    virtual void openMenu(); // of what the player can do with the item

    const Ref<SkinBitmap> cellFrame;

private:
    void onChosen(int choice);
    void askForExchange(bool isOne); // of the stack, or all of it
};
