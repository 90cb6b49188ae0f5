#pragma once
#include "core/ui/txt/BaseTextField.h"

#include <algorithm>

// Makes the letters of a text narrower where it would not fit into its place, so that long names and large numbers can
// still be read to their end. To be called after each change of the text.
inline void narrow(BaseTextField& text, double place) {
    text.setScaleX(1);
    if (text.width() > place)
        text.setScaleX(place / text.width());
}
