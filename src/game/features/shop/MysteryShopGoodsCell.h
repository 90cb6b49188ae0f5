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

// A card of the mystery shop. When it is turned, its picture asks to be bought.
class MysteryShopGoodsCell : public Sprite, public ILongPressTip {
public:
    MysteryShopGoodsCell();

    void setGoods(const Ref<ShopGoodsRecord>& goods); // nothing empties it; other goods turn it back
    void setBought(bool bought);                      // turns it back, too
    void setTurned(bool turned);                      // what is bought stays as it is
    bool isTurned() const { return isTurned_; }
    Point cardSize() const;

    Callback<void()> clickCallBack; // its picture was tapped

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind);
    void centre(BaseTextField& text) const;

    Ref<ShopGoodsRecord> goods_;
    Ref<ItemInstanceRecord> item_;
    bool isTurned_ = false;
    bool isBought_ = false;
    const Ref<SkinBitmap> card_;
    const Ref<ClickableHeadItem> icon_;
    const Ref<BaseTextField> count_, name_, price_, boughtMark_;
};
