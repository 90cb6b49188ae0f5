#include "game/features/shop/MallGoodsCell.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/utils/DisplayUtil.h"

void MallGoodsCell::setGoods(const Ref<ShopGoodsRecord>& goods) {
    setData(nullptr);
    goods_ = goods;
    if (!goods)
        return;
    const auto shown = make<ItemInstanceRecord>();
    shown->templateId = goods->templateId;
    shown->specProps = goods->specProps;
    shown->baseProps = goods->baseProps;
    BagItemCell::setData(shown);
}

void MallGoodsCell::setData(ItemInstanceRecord* item) {
    goods_ = nullptr;
    if (item)
        slotIndex = item->index; // where it lies among what has been sold
    BagItemCell::setData(item);
}

void MallGoodsCell::onPress() {
    ItemCell::onPress();
    PopupMenu::hide();
    if (!itemData || packId == BagPackIds::NONE)
        return;
    PopupMenu::showBeside({{ResourceStore::getLang(goods_ ? "itemMenu_buy" : "RepoTitle"), 0}}, *this,
                          {this, [this, offered = goods_](int) {
                               if (offered == goods_ && isAsPressed())
                                   doubleClickFun(*this);
                           }});
}

// The page has a button for all about it.
void MallGoodsCell::showLongPressTip() {
    DisplayUtil::bringToFront(this, selectBorder);
}

void MallGoodsCell::hideLongPressTip() {
    DisplayUtil::removeFromParent(selectBorder);
}
