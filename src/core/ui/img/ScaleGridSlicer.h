#pragma once
#include "runtime/display/Picture.h"

#include <array>
#include <optional>

// A picture cut into nine pieces along the edges of its inner rectangle, so that it can be drawn at any size with its
// corners kept.
struct ScaleGridSlicer {
    // Without a rectangle the border is 2 pixels wide on every side. Without a picture all pieces are empty.
    explicit ScaleGridSlicer(const Picture* image, const std::optional<Rect>& inner = {});

    int right;                              // how wide the right border is
    int bottom;                             // and how high the lower one
    std::array<int, 4> row;                 // the edges across, from the left
    std::array<int, 4> col;                 // and down, from the top
    std::array<Ref<Picture>, 9> bitmapData; // row by row; a piece is at least one pixel wide and high
};
