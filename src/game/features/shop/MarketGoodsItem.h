#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "game/features/shop/MarketGoodsRecord.h"

class BagItemCell;
class BaseTextField;
class Button;

// Goods of the mall: the item, its former price and that of today, and the button to buy it.
class MarketGoodsItem : public GridListItem, public ILongPressTip {
public:
    MarketGoodsItem();

    void setData(const Ref<DataGridRowBase>& data) override;
    void setSelected(bool) override {} // only the button does something

    Callback<void(const Ref<MarketGoodsRecord>&)> buyCallBack;

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    struct Price {
        Ref<BaseTextField> amount;
        Ref<SkinBitmap> money;
    };
    Price addPrice(const std::string& label);
    void buy();

    Ref<MarketGoodsRecord> goods_;
    const Ref<BaseTextField> name_;
    const Ref<BagItemCell> cell_;
    const Price before_, now_;
    const Ref<Button> buyButton_;
    const Ref<SkinBitmap> discount_;
    const Ref<BaseTextField> limit_; // says that the goods are sold for a while only
};
