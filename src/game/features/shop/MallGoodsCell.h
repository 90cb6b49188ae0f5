#pragma once
#include "game/data/ShopGoodsRecord.h"
#include "game/widgets/BagItemCell.h"

// What a shop sells, or what the player has sold to it. Its menu has one choice, which does what a double tap does.
class MallGoodsCell : public BagItemCell {
public:
    void setGoods(const Ref<ShopGoodsRecord>& goods); // nothing empties the cell
    void setData(ItemInstanceRecord* item) override;  // something sold
    const Ref<ShopGoodsRecord>& goods() const { return goods_; }

    void onPress() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

protected:
    bool isStill(const ItemInstanceRecord* seen) const override;

private:
    Ref<ShopGoodsRecord> goods_;
};
