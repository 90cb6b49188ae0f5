#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemTemplateRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class LoadImage;

// The card of a fate that star debris can be exchanged for. A tap on the card shows its button.
class DebrisExchangeRow : public Sprite, public IClickable, public ILongPressTip, public IDragScrollSurface {
public:
    DebrisExchangeRow();

    void setData(const Ref<ItemTemplateRecord>& fate); // without a fate, the card is empty
    void showExchangeButton();
    void hideTip(); // hides the button as well

    static int priceOf(const ItemTemplateRecord& fate);      // in debris; 0 when the fate cannot be had for it
    static bool canExchange(const ItemTemplateRecord& fate); // the player has the level and the debris for it

    Callback<void(DebrisExchangeRow&)> clickCallBack; // never called for an empty card
    Callback<void(const Ref<ItemTemplateRecord>& fate)> exchangeCallBack;

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    Ref<ItemTemplateRecord> record_;
    const Ref<LoadImage> icon_;
    const Ref<BaseTextField> name_;
    const Ref<Sprite> countSprite_ = make<Sprite>(); // holds the price and the button
    const Ref<BaseTextField> price_;
    const Ref<Button> exchangeButton_;
};
