#pragma once
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// A small number on a dark ground, beside what it counts.
class FateSlotNumberBadge : public Sprite {
public:
    FateSlotNumberBadge();

    void setNumber(int number);

private:
    const Ref<SkinBitmap> bg_;
    const Ref<BaseTextField> text_;
};
