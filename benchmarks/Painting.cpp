/*
 * Measures what painting costs: a filter over a picture of random pixels, in milliseconds, and 300
 * plain rectangles, as a ratio to direct Cairo calls. Each Figure joins a name and a unit to an
 * upper bound and to the lambda that takes the measurement.
 */
#include "benchmarks/Figures.h"
#include "runtime/base/Numbers.h"
#include "runtime/display/FilterRaster.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Shape.h"

#include <cairo.h>

namespace {

Ref<Picture> colourful(int width, int height) {
    const Ref<Picture> picture = make<Picture>(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            picture->setPixel(x, y, uint32_t(randomInt(INT32_MIN, INT32_MAX)));
    return picture;
}

double filtering(int width, int height, const Filter& filter) {
    const Ref<Picture> picture = colourful(width, height);
    // Only the filter runs inside the measured lambda; filling the picture with a random number
    // for each pixel stays out of the time.
    return milliseconds([&] { FilterRaster::apply(picture->surface(), {filter}, 1); });
}

// Red, green and blue all get the same weighted sum. The weights add up to 1, so white stays
// white, and the last row passes alpha through.
const ColorMatrixFilter GREY{
    {0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0, 0, 0, 1, 0}};

const Figure greyScene("grey-scene", "ms", atMost(2), [] { return filtering(1200, 768, GREY); });

const Figure greyFighter("grey-fighter", "ms", atMost(0.1), [] { return filtering(160, 200, GREY); });

const Figure outlineOfText("outline-of-text", "ms", atMost(0.1), [] {
    return filtering(200, 24, GlowFilter{.color = 0, .blurX = 2, .blurY = 2, .strength = 10});
});

// Against the same calls of Cairo with nothing around them.
const Figure rectangles("rectangles", "", atMost(1.3), [] {
    const Ref<Picture> picture = make<Picture>(960, 640);
    cairo_t* context = cairo_create(picture->surface());
    Shape shape;
    // The drawing is filled before the ratio is taken, so that only paint() is measured.
    for (int i = 0; i < 300; ++i)
        shape.drawing().fill(uint32_t(i)).rect({double(i), double(i), 80, 20});
    const double times = ratio([&] { shape.drawing().paint(context, 1); },
                               [&] {
                                   for (int i = 0; i < 300; ++i) {
                                       cairo_set_source_rgba(context, 0, 0, i / 255.0, 1);
                                       cairo_rectangle(context, i, i, 80, 20);
                                       cairo_fill(context);
                                   }
                               });
    cairo_destroy(context);
    return times;
});

} // namespace
