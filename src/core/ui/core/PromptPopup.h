#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

class Button;
class SkinBitmap;

// A band across the darkened screen, above all windows, for purchases, amounts and rewards. Nothing below it takes
// taps.
class PromptPopup : public Sprite, public IMouseBlocker {
public:
    PromptPopup();

    virtual void show();
    virtual void hide();

protected:
    virtual void close(); // what the exit button does

    const Ref<SkinBitmap> bgImage;
    const Ref<Button> exitBtn;
};
