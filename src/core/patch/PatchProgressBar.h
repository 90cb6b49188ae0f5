#pragma once
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// How much of a patch has arrived, as a bar with the percentage on it.
class PatchProgressBar : public Sprite {
public:
    static constexpr int WIDTH = 550;
    static constexpr int HEIGHT = 18;

    PatchProgressBar();
    void update(uint32_t percent);

private:
    const Ref<SkinBitmap> bar_;
    const Ref<BaseTextField> number_;
};
