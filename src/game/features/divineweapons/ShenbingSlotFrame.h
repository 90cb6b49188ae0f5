#pragma once
#include "runtime/display/Sprite.h"

class SkinBitmap;

// The circle below a general's place for a divine weapon, with a lock while he cannot bear a weapon there.
class ShenbingSlotFrame : public Sprite {
public:
    ShenbingSlotFrame();
    void setLocked(bool locked);

private:
    const Ref<SkinBitmap> lock_;
};
