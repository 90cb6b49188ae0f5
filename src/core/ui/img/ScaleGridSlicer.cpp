/*
 * Works out the cutting edges of a picture and copies the nine pieces between them into pictures
 * of their own.
 */
#include "core/ui/img/ScaleGridSlicer.h"

#include <algorithm>

ScaleGridSlicer::ScaleGridSlicer(const Picture* image, const std::optional<Rect>& inner) {
    const int width = image ? image->width() : 0;
    const int height = image ? image->height() : 0;
    // A picture 20 wide without a rectangle gets the edges 0, 2, 18 and 20, and a right border of
    // 2.
    const Rect middle = inner.value_or(Rect{2, 2, width - 4.0, height - 4.0});
    row = {0, int(middle.x), int(middle.right()), width};
    col = {0, int(middle.y), int(middle.bottom()), height};
    right = width - row[2];
    bottom = height - col[2];

    for (size_t i = 0; i < bitmapData.size(); ++i) {
        const size_t across = i % 3;
        const size_t down = i / 3;
        // A piece that would reach past the picture gets size 0 here and becomes a single pixel
        // below.
        const bool inside = row[across + 1] <= width && col[down + 1] <= height;
        const int pieceWidth = inside ? row[across + 1] - row[across] : 0;
        const int pieceHeight = inside ? col[down + 1] - col[down] : 0;
        bitmapData[i] = make<Picture>(std::max(pieceWidth, 1), std::max(pieceHeight, 1));
        if (image)
            bitmapData[i]->copy(*image,
                                {double(row[across]), double(col[down]), double(pieceWidth), double(pieceHeight)}, {});
    }
}
