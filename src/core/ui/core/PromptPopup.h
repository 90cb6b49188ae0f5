#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

class Button;
class SkinBitmap;

// A band across the darkened screen, above all windows: to buy, to count, to be rewarded. Nothing below it takes taps.
class PromptPopup : public Sprite, public IMouseBlocker {
public:
    PromptPopup();

    virtual void show();
    virtual void hide();

protected:
    virtual void close(); // the exit button

    const Ref<SkinBitmap> bgImage;
    const Ref<Button> exitBtn;
};
