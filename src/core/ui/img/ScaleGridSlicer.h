#pragma once
#include "runtime/display/Picture.h"

#include <array>
#include <optional>

// A picture cut into nine pieces along the edges of its inner rectangle, so that it can be drawn at any size with its
// corners kept.
struct ScaleGridSlicer {
    // Without a rectangle the border is 2 pixels wide on every side. Without a picture all pieces are empty.
    explicit ScaleGridSlicer(const Picture* image, const std::optional<Rect>& inner = {});

    int right;                              // width of the right border
    int bottom;                             // height of the lower border
    std::array<int, 4> row;                 // x of the four vertical edges
    std::array<int, 4> col;                 // y of the four horizontal edges
    std::array<Ref<Picture>, 9> bitmapData; // row by row; a piece is at least one pixel wide and high
};
