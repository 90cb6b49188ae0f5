#include "game/features/shop/MallGoodsCell.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/utils/DisplayUtil.h"

void MallGoodsCell::setGoods(const Ref<ShopGoodsRecord>& goods) {
    if (goods && goods_ && goods->isSameOffer(*goods_))
        return;
    setData(nullptr);
    goods_ = goods;
    if (!goods)
        return;
    const Ref<ItemInstanceRecord> shown = goods->toItem();
    shown->amount = 0; // the cell shows no count
    BagItemCell::setData(shown);
}

// The same item for another price is another offer, and not the one that the player has tapped.
bool MallGoodsCell::isStill(const ItemInstanceRecord* seen) const {
    return goods_ ? itemData == seen : BagItemCell::isStill(seen);
}

void MallGoodsCell::setData(ItemInstanceRecord* item) {
    goods_ = nullptr;
    if (item)
        slotIndex = item->index; // its place among all items that the player has sold
    BagItemCell::setData(item);
}

void MallGoodsCell::onPress() {
    ItemCell::onPress();
    PopupMenu::hide();
    if (!itemData || packId == BagPackIds::NONE)
        return;
    PopupMenu::showBeside({{ResourceStore::getLang(goods_ ? "itemMenu_buy" : "RepoTitle"), 0}}, *this,
                          {this, [this](int) {
                               if (isAsPressed())
                                   doubleClickFun(*this);
                           }});
}

// The page has a button for the details, so holding the cell only marks it.
void MallGoodsCell::showLongPressTip() {
    DisplayUtil::bringToFront(this, selectBorder);
}

void MallGoodsCell::hideLongPressTip() {
    DisplayUtil::removeFromParent(selectBorder);
}
