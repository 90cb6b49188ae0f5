#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ShopGoodsRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class ClickableHeadItem;
class SkinBitmap;
struct ItemTemplateRecord;

// A card of the mystery shop. A turned card reads "Buy".
class MysteryShopGoodsCell : public Sprite, public ILongPressTip {
public:
    MysteryShopGoodsCell();

    // Other goods than before turn the card back; without goods the card is empty.
    void setGoods(const Ref<ShopGoodsRecord>& goods);
    bool hasGoods() const { return bool(goods_); }
    void setBought(bool bought); // turns the card back, too
    void setTurned(bool turned); // does nothing to a card that is sold
    bool isTurned() const { return isTurned_; }
    Point cardSize() const;

    Callback<void()> clickCallBack; // a tap on the picture

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind);

    Ref<ShopGoodsRecord> goods_;
    Ref<ItemInstanceRecord> item_;
    bool isTurned_ = false;
    bool isBought_ = false;
    const Ref<SkinBitmap> card_;
    const Ref<ClickableHeadItem> icon_;
    const Ref<BaseTextField> count_, name_, price_, boughtMark_;
};
