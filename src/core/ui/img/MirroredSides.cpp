/*
 * Fills the space around a centred landscape with its mirror images, by crossing three strips
 * across with three strips down.
 */
#include "core/ui/img/MirroredSides.h"

#include "core/ui/core/StageLayers.h"

#include <algorithm>

namespace {

// One strip of the window: beside, in line with, or behind the landscape.
struct Strip {
    double begin, length;
    double scale, shift; // where the landscape lies for it
};

// A size of 800 in a window of 1000 leaves room for 100 on either side. The last strip maps x to
// 1600 - x, so 800 stays at the seam and 700 lands on 900.
std::array<Strip, 3> stripsOf(double size, int window) {
    const double room = std::max(0.0, (window - size) / 2);
    return {{{-room, room, -1, 0}, {0, size, 1, 0}, {size, room, -1, 2 * size}}};
}

} // namespace

void drawMirroredSides(Sprite& parent, const Bitmap& landscape) {
    const Ref<Picture> picture(landscape.picture());
    if (!picture)
        return;
    const Matrix place = Matrix::translation(landscape.x(), landscape.y());
    for (const Strip& x : stripsOf(picture->width(), StageLayers::WIN_WIDTH))
        for (const Strip& y : stripsOf(picture->height(), StageLayers::WIN_HEIGHT)) {
            const bool isLandscape = x.scale > 0 && y.scale > 0;
            // The middle is left to the bitmap itself, and strips without length are skipped.
            if (!isLandscape && x.length > 0 && y.length > 0)
                parent.drawing()
                    .fill(picture, Matrix{x.scale, 0, 0, y.scale, x.shift, y.shift}.then(place),
                          Drawing::Beyond::EXTEND)
                    .rect(place.apply(Rect{x.begin, y.begin, x.length, y.length}));
        }
}
