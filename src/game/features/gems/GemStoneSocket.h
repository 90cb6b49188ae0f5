#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class Effect;
class SkinBitmap;

// The mark of the set of one colour: a gem that shines when a general's whole equipment holds gems of that colour, and
// else a grey stone.
class GemStoneSocket : public Sprite, public ILongPressTip {
public:
    explicit GemStoneSocket(int color); // a grade of quality, 0 to 4

    const int color;
    Callback<void(int color)> tipShowCallBack; // a finger holds the mark

    void setActive(bool active);
    void stop(); // nothing moves in it until the next `setActive`

    void showLongPressTip() override { tipShowCallBack(color); }
    void hideLongPressTip() override {} // whoever shows the tip closes it

private:
    const Ref<SkinBitmap> stone_;
    Ref<Effect> effect_; // while it shines
};
