#pragma once
#include "runtime/display/Sprite.h"

class TextField;

// How much of a patch has arrived, as a bar with the percentage on it.
class PatchProgressBar : public Sprite {
public:
    static constexpr int WIDTH = 550;

    PatchProgressBar();
    void update(uint32_t percent);

private:
    Ref<Shape> bar_;
    Ref<TextField> number_;
};
