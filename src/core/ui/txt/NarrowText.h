#pragma once
#include "core/res/ResourceStore.h"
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

// The same for a wrapped text that would take more lines than its place has room for, as another language may.
inline void narrow(BaseTextField& text, double width, double height) {
    constexpr double STEP = 0.1, LEAST = 0.55;
    const double line = text.textHeight() / text.lineCount();
    text.setScaleX(1);
    text.setWidth(width);
    for (double part = 1 - STEP; part > LEAST && text.textHeight() > std::max(height, line) + line / 2; part -= STEP) {
        text.setScaleX(part);
        text.setWidth(width);
    }
    text.setHeight(text.textHeight() + 10);
}

// The same with the place of a style, for a text that a window fills again and again. Only fields that wrap use its
// height.
inline void narrow(BaseTextField& text, const std::string& style) {
    const StyleRecord place = ResourceStore::getStyle(style);
    narrow(text, place.w, place.h);
}
