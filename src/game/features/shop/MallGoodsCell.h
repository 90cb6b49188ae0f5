#pragma once
#include "game/data/ShopGoodsRecord.h"
#include "game/widgets/BagItemCell.h"

// Goods of a shop, or an item that the player has sold. The menu of the cell has one choice, which does the same as a
// double tap.
class MallGoodsCell : public BagItemCell {
public:
    void setGoods(const Ref<ShopGoodsRecord>& goods); // null empties the cell
    void setData(ItemInstanceRecord* item) override;  // an item that the player has sold
    const Ref<ShopGoodsRecord>& goods() const { return goods_; }

    void onPress() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

protected:
    bool isStill(const ItemInstanceRecord* seen) const override;

private:
    Ref<ShopGoodsRecord> goods_;
};
