/*
 * Runs colour matrices, colour transforms, glows, blurs and bevels over small pictures and checks
 * single pixels of the result. The helpers paint a square of known size with empty room around it
 * and filter its surface in place, so that coordinates alone tell what lies inside, at the edge
 * and outside. Expected values are exact where the arithmetic allows it and have a tolerance
 * elsewhere, since colours lose precision when they are multiplied with a low alpha.
 */
#include "runtime/display/FilterRaster.h"

#include "runtime/base/Numbers.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Shape.h"

#include <cairo.h>
#include <cmath>
#include <gtest/gtest.h>

namespace {

// Four rows of five: factors for red, green, blue and alpha, then a number that is added. The
// three weights add up to 1, so white stays white, and the last row passes alpha through.
constexpr ColorMatrixFilter GREY{
    {0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0, 0, 0, 1, 0}};
// The high strength lifts even a faint blurred alpha to full, which turns a soft glow into a hard
// line.
constexpr GlowFilter OUTLINE{.color = 0x000000, .blurX = 2, .blurY = 2, .strength = 10};

int channel(uint32_t colour, int shift) {
    return int(colour >> shift & 0xFF);
}

// Filters the picture itself and returns the same one, not a copy. The filter writes straight to
// the surface, so the picture is told afterwards that it has changed.
Ref<Picture> filtered(const Ref<Picture>& picture, const Filters& filters, double pixelsPerUnit = 1) {
    FilterRaster::apply(picture->surface(), filters, pixelsPerUnit);
    picture->changed();
    return picture;
}

// A square of one colour with room around it.
Ref<Picture> square(int size, int room, uint32_t colour = 0xFFFFFFFF) {
    Ref<Picture> picture = make<Picture>(size + 2 * room, size + 2 * room);
    picture->fill({double(room), double(room), double(size), double(size)}, colour);
    return picture;
}

} // namespace

TEST(FilterRaster, RecoloursAsTheMatrixSays) {
    seedRandom(7);
    std::vector<ColorMatrixFilter> filters{GREY};
    for (int i = 0; i < 10; ++i) {
        ColorMatrixFilter& filter = filters.emplace_back(GREY);
        // The first five keep GREY's alpha row, as 15 numbers fill the three colour rows; the
        // others get a random alpha row as well.
        for (size_t j = 0; j < (i < 5 ? 15 : 20); ++j)
            filter.matrix[j] = j % 5 == 4 ? randomInt(-80, 80) : randomReal() * 2 - 0.7;
    }
    for (const ColorMatrixFilter& filter : filters) {
        const Ref<Picture> picture = make<Picture>(37, 3);
        for (int x = 0; x < 37; ++x)
            for (int y = 0; y < 3; ++y)
                picture->setPixel(x, y, uint32_t(randomInt(INT32_MIN, INT32_MAX)) | (y ? 0xFF000000 : 0));
        const Ref<Picture> before = make<Picture>(37, 3);
        // Taken from the picture and not from the random numbers, because storing a colour with a
        // low alpha may already have changed it.
        before->copy(*picture, picture->area(), {});
        filtered(picture, {filter});
        for (int x = 0; x < 37; ++x)
            for (int y = 0; y < 3; ++y) {
                const uint32_t old = before->pixel(x, y), now = picture->pixel(x, y);
                const double from[] = {double(channel(old, 16)), double(channel(old, 8)), double(channel(old, 0)),
                                       double(channel(old, 24))};
                for (size_t row = 0; row < 4; ++row) {
                    double sum = filter.matrix[row * 5 + 4];
                    for (size_t i = 0; i < 4; ++i)
                        sum += filter.matrix[row * 5 + i] * from[i];
                    const int shift = row == 3 ? 24 : 16 - 8 * int(row);
                    // A pixel that ends with alpha 0 has no colour left to compare.
                    if (row == 3 || channel(now, 24) > 0) {
                        // What multiplying with a low alpha loses, before and after.
                        const double lost = 400 / std::max(1.0, from[3]) + (row == 3 ? 0 : 128.0 / channel(now, 24));
                        // Opaque before and after, a colour may be off by 1 + 400 / 255 + 128 /
                        // 255, about 3. With an old alpha of 1 the allowance is over 400, and the
                        // check says nothing.
                        EXPECT_NEAR(channel(now, shift), std::clamp(sum, 0.0, 255.0), 1 + lost);
                    }
                }
            }
    }
}

TEST(FilterRaster, TurnsColoursIntoTheirGrey) {
    // Red gives 0.3086 * 255 = 78.7, rounded to 0x4F; green gives 155.4 and 0x9B, blue 20.9 and
    // 0x15.
    const std::pair<uint32_t, uint32_t> cases[] = {{0xFFFF0000, 0xFF4F4F4F}, {0xFF00FF00, 0xFF9B9B9B},
                                                   {0xFF0000FF, 0xFF151515}, {0xFFFFFFFF, 0xFFFFFFFF},
                                                   {0x80FFFFFF, 0x80FFFFFF}, {0x00000000, 0x00000000}};
    for (const auto& [colour, grey] : cases)
        EXPECT_EQ(filtered(square(3, 0, colour), {GREY})->pixel(1, 1), grey);
}

TEST(FilterRaster, TintsWithoutColouringWhatIsTransparent) {
    const Ref<Picture> picture = square(4, 2, 0x80204060);
    FilterRaster::apply(picture->surface(), ColorTransform{.green = 2, .alpha = 0.5, .redOffset = 255});
    picture->changed();
    EXPECT_EQ(picture->pixel(0, 0), 0u);
    const uint32_t colour = picture->pixel(3, 3);
    // Alpha is 0x80 * 0.5 = 0x40, and red, 0x20 + 255, stops at 0xFF.
    EXPECT_EQ(colour >> 16, 0x40FFu);
    EXPECT_NEAR(channel(colour, 8), 0x80, 4);
    EXPECT_NEAR(channel(colour, 0), 0x60, 4);
}

TEST(FilterRaster, DrawsACrispOutline) {
    for (const int pixelsPerUnit : {1, 2}) {
        const Ref<Picture> picture = filtered(square(5, 4), {OUTLINE}, pixelsPerUnit);
        for (int i = 5; i < 8; ++i) // the corners are round
            for (int away = 1; away <= 3; ++away) {
                const uint32_t expected = away <= pixelsPerUnit ? 0xFF000000 : 0;
                EXPECT_EQ(picture->pixel(i, 4 - away), expected);
                EXPECT_EQ(picture->pixel(i, 8 + away), expected);
                EXPECT_EQ(picture->pixel(4 - away, i), expected);
                EXPECT_EQ(picture->pixel(8 + away, i), expected);
            }
        EXPECT_EQ(picture->pixel(6, 6), 0xFFFFFFFF);
        EXPECT_GT(picture->pixel(3, 3) >> 24, 128u); // but not open
    }
}

TEST(FilterRaster, OutlinesRoundFiguresWithoutHoles) {
    Shape shape;
    shape.drawing().line(1.3, 0xFFFFFF).circle({20, 20}, 11.4);
    const Ref<Picture> plain = make<Picture>(40, 40);
    const Ref<Picture> outlined = make<Picture>(40, 40);
    for (const Ref<Picture>& picture : {plain, outlined}) {
        cairo_t* context = cairo_create(picture->surface());
        shape.drawing().paint(context, 1);
        cairo_destroy(context);
    }
    filtered(outlined, {OUTLINE});
    for (int y = 1; y < 39; ++y)
        for (int x = 1; x < 39; ++x) {
            // Where the plain figure is at least half opaque, its four neighbours must be fully
            // covered, or the outline would have pinholes.
            if (plain->pixel(x, y) >> 24 >= 128) {
                for (const auto& [nextX, nextY] : {std::pair{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}})
                    EXPECT_EQ(outlined->pixel(nextX, nextY) >> 24, 255u) << nextX << ", " << nextY;
            }
            // The same weight on all sides, as far as the circle itself is even.
            const int alpha = channel(outlined->pixel(x, y), 24);
            // The centre at 20 lies between pixels 19 and 20, so x mirrors to 39 - x.
            EXPECT_NEAR(alpha, channel(outlined->pixel(39 - x, y), 24), 8) << x << ", " << y;
            EXPECT_NEAR(alpha, channel(outlined->pixel(y, x), 24), 8) << x << ", " << y;
        }
}

TEST(FilterRaster, GlowsAroundInsideOrAlone) {
    const GlowFilter red{.color = 0xFF0000, .alpha = 2, .blurX = 5, .blurY = 5, .strength = 4};
    GlowFilter filter = red;
    // The square covers 4 to 12: (3, 8) is just outside its left edge, (4, 8) just inside, and (8,
    // 8) is its middle.
    Ref<Picture> picture = filtered(square(9, 4), {filter});
    EXPECT_EQ(picture->pixel(3, 8), 0xFFFF0000); // an alpha above 1 acts as 1
    EXPECT_EQ(picture->pixel(8, 8), 0xFFFFFFFF);

    filter.knockout = true;
    picture = filtered(square(9, 4), {filter});
    EXPECT_EQ(picture->pixel(3, 8), 0xFFFF0000);
    EXPECT_EQ(picture->pixel(8, 8), 0u);

    filter = red;
    filter.inner = true;
    picture = filtered(square(9, 4), {filter});
    EXPECT_EQ(picture->pixel(3, 8), 0u);
    EXPECT_EQ(picture->pixel(4, 8), 0xFFFF0000);
    EXPECT_EQ(picture->pixel(8, 8), 0xFFFFFFFF);

    filter.knockout = true;
    picture = filtered(square(9, 4), {filter});
    EXPECT_EQ(picture->pixel(4, 8), 0xFFFF0000);
    EXPECT_EQ(picture->pixel(8, 8), 0u);
}

TEST(FilterRaster, BlursAcrossWithoutLosingColour) {
    // The 50 pixels of room take up the spread, so that the alpha in a row still adds up to that
    // of six opaque pixels, apart from rounding.
    const Ref<Picture> picture =
        filtered(square(6, 50, 0xFF80FF00), {BlurFilter{.blurX = 40, .blurY = 0, .quality = 2}});
    EXPECT_EQ(picture->pixel(53, 49), 0u); // not up or down
    EXPECT_EQ(picture->pixel(53, 56), 0u);
    int sum = 0;
    for (int x = 0; x < picture->width(); ++x) {
        sum += channel(picture->pixel(x, 53), 24);
        EXPECT_EQ(picture->pixel(x, 53), picture->pixel(picture->width() - 1 - x, 53));
    }
    EXPECT_NEAR(sum, 6 * 255, 40);
    EXPECT_NEAR(channel(picture->pixel(53, 53), 16), 0x80, 4);
}

TEST(FilterRaster, ReachesNoFurtherThanItSays) {
    const Filters lists[] = {{OUTLINE},
                             {GlowFilter{.blurX = 16, .blurY = 16, .strength = 255, .quality = 3}},
                             {GlowFilter{.blurX = 30, .blurY = 6}},
                             {BlurFilter{.blurX = 5, .blurY = 9, .quality = 2}, OUTLINE},
                             {GREY, BevelFilter{}, GlowFilter{.inner = true}}};
    for (const Filters& filters : lists)
        for (const double pixelsPerUnit : {1.0, 1.6, 2.0}) {
            // A reach of 3 units at 1.6 pixels would be 4.8, rounded up to 5. The square would
            // then start at 14, and paint left of 9 would break the promise.
            const int reach = int(std::ceil(FilterRaster::reach(filters) * pixelsPerUnit));
            const Rect seen = filtered(square(10, reach + 9), filters, pixelsPerUnit)->boundsOfAlpha(1);
            EXPECT_GE(seen.x, 9);
            EXPECT_GE(seen.y, 9);
        }
    EXPECT_EQ(FilterRaster::reach({GREY, BevelFilter{}}), 0);
}

TEST(FilterRaster, BevelsTowardsTheLight) {
    // The square covers 3 to 22. The top and left edges are lit and turn green, the opposite ones
    // blue; the middle keeps its red, and nothing is painted outside.
    const BevelFilter bevel{.distance = 3, .highlightColor = 0x00FF00, .shadowColor = 0x0000FF, .blurX = 1, .blurY = 1};
    const Ref<Picture> picture = filtered(square(20, 3, 0xFFFF0000), {bevel});
    EXPECT_EQ(picture->pixel(12, 3), 0xFF00FF00);
    EXPECT_EQ(picture->pixel(3, 12), 0xFF00FF00);
    EXPECT_EQ(picture->pixel(12, 22), 0xFF0000FF);
    EXPECT_EQ(picture->pixel(22, 12), 0xFF0000FF);
    EXPECT_EQ(picture->pixel(12, 12), 0xFFFF0000);
    EXPECT_EQ(picture->pixel(12, 2), 0u);
}
