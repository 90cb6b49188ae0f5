#pragma once
#include "core/ui/txt/BaseTextField.h"

#include <algorithm>

// Makes the letters of a text narrower where it would not fit into its place, so that long names and large numbers can
// still be read to their end. To be called after each change of the text.
inline void narrow(BaseTextField& text, double place) {
    constexpr double MARGIN = 8; // as fitText leaves it
    text.setScaleX(1);
    text.setWidth(text.textWidth() + MARGIN); // it was measured with the letters of the last text
    if (text.width() > place)
        text.setScaleX(place / text.width());
}
