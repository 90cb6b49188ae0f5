#pragma once
#include "runtime/display/DisplayObject.h"

#include <cstdint>

// The looks of a control: as it is, greyed out, highlighted, pressed, lit. Each one replaces all filters that the
// object had.
class ColorStateFilters {
public:
    static constexpr uint32_t DEFAULT = 0, DISABLE = 1, HIGHTLIGHT = 2, HIT = 3, LIGHT = 4;

    static void setColorState(DisplayObject* object, uint32_t state = DEFAULT);
    static void setbwBitmap(DisplayObject* object, bool on = true); // grey
    static void setGlow(DisplayObject* object, bool on = true, uint32_t colour = 0xECE56F, double alpha = 1,
                        double blurX = 6, double blurY = 6, double strength = 2, int quality = 1, bool inner = false,
                        bool knockout = false);
    static void applyColor(DisplayObject* object, uint32_t colour); // a tint; 0 removes it
};
