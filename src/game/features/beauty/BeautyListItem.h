#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class LoadImage;
class SkinBitmap;
struct BeautyRecord;
struct BeautyStateRecord;

// A row in the list of beauties. A beauty whom the player has yet to meet is grey.
class BeautyListItem : public Sprite, public IClickable, public ILongPressTip, public IDragScrollSurface {
public:
    BeautyListItem();

    Callback<void(int beautyId)> answerCallBack;                  // the row was tapped
    Callback<void(int action, int beautyId)> stateButtonCallBack; // BeautyConstants::BE_WITH or RELAX

    // Without a state she has yet to come along.
    void setData(const BeautyRecord& beauty, const BeautyStateRecord* state);
    void setSelected(bool selected);
    void showStateButton(bool show); // lets her follow the hero or stay at home, as soon as she has come along
    int id() const { return beautyId_; }

    void onClick() override { answerCallBack(beautyId_); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    int beautyId_ = 0;
    int status_ = 0;
    bool isSelected_ = false;
    bool isAwaited_ = false; // her button is to be shown, and she has yet to come along
    const Ref<SkinBitmap> light_;
    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_;
    const Ref<SkinBitmap> withYou_;
    const Ref<Button> stateButton_;
};
