#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
class SkinBitmap;
struct ItemTemplateRecord;

// A hunted fate that lies on the ground until it is picked up or sold.
class FateSlotCard : public Sprite, public IClickable, public IDragScrollSurface {
public:
    static constexpr int DEBRIS = 80050; // the kind of item that is star debris and no fate

    FateSlotCard();

    void setData(const Ref<ItemInstanceRecord>& record); // also for news of the same fate
    const ItemInstanceRecord& record() const { return *record_; }
    bool isGray() const { return isGray_; } // a grey fate is good for nothing but its price
    double cellWidth() const;

    Callback<void(FateSlotCard&)> clickCallBack;

    void onClick() override { clickCallBack(*this); }

private:
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind);

    Ref<ItemInstanceRecord> record_;
    bool isGray_ = false;
    const Ref<SkinBitmap> bg_;
    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> name_;
};
