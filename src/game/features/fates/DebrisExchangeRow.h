#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemTemplateRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class LoadImage;

// A fate that debris can be exchanged for. A tap shows the button for it.
class DebrisExchangeRow : public Sprite, public IClickable, public ILongPressTip, public IDragScrollSurface {
public:
    DebrisExchangeRow();

    void setData(const Ref<ItemTemplateRecord>& fate); // nothing leaves the card empty
    void showExchangeButton();
    void hideTip(); // and the button

    static int priceOf(const ItemTemplateRecord& fate); // in debris; what has none cannot be had

    Callback<void(DebrisExchangeRow&)> clickCallBack; // not of an empty card
    Callback<void(const ItemTemplateRecord& fate)> exchangeCallBack;

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    int requiredLevel() const;
    bool canExchange() const;

    Ref<ItemTemplateRecord> record_;
    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> name_;
    const Ref<Sprite> countSprite_ = make<Sprite>(); // what it costs, and the button
    const Ref<BaseTextField> price_;
    const Ref<Button> exchangeButton_;
};
