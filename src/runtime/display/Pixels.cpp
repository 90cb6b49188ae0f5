/*
 * Finds the bounds of pixels with enough alpha, searching each row from both ends.
 */
#include "runtime/display/Pixels.h"

#include <algorithm>

Area Pixels::seen(uint32_t leastAlpha) const {
    const auto isSeen = [=](uint32_t pixel) { return pixel >> 24 >= leastAlpha; };
    Area part{width_, 0, 0, 0};
    for (int y = 0; y < height_; ++y) {
        const uint32_t* pixels = row(y);
        const int first = int(std::find_if(pixels, pixels + width_, isSeen) - pixels);
        if (first == width_)
            continue;
        // Stops at `first` at the latest.
        int end = width_;
        while (!isSeen(pixels[end - 1]))
            --end;
        // `bottom` stays 0 until a row matches, so the first match sets `top`.
        part = {std::min(part.left, first), part.bottom ? part.top : y, std::max(part.right, end), y + 1};
    }
    return part.bottom ? part : Area{};
}
