/*
 * Checks vector drawings from three sides: the bounds they report, the points they cover and the
 * pixels they paint through cairo. Fills and lines stay in force for the figures that follow them,
 * and figures within one fill cut holes into each other, while a new fill begins afresh. Bounds
 * and covering ignore alpha, so an invisible fill still takes up room and can be hit. Painting
 * multiplies by the alpha that is passed in.
 */
#include "runtime/display/Drawing.h"

#include "runtime/display/Picture.h"
#include "runtime/display/Shape.h"

#include <cairo.h>
#include <functional>
#include <gtest/gtest.h>

namespace {

constexpr uint32_t RED = 0xFFFF0000, GREEN = 0xFF00FF00, BLUE = 0xFF0000FF;

// cairo writes to the surface without the picture knowing, so changed() has to follow, once the
// context is gone.
Ref<Picture> painted(const Shape& shape, double alpha = 1, int width = 100, int height = 60) {
    Ref<Picture> picture = make<Picture>(width, height);
    cairo_t* context = cairo_create(picture->surface());
    shape.drawing().paint(context, alpha);
    cairo_destroy(context);
    picture->changed();
    return picture;
}

} // namespace

TEST(Drawing, KnowsItsExactBounds) {
    const struct {
        const char* name;
        std::function<void(Drawing&)> draw;
        Rect bounds;
    } cases[] = {
        {"nothing", [](Drawing&) {}, {}},
        {"a fill without figures", [](Drawing& d) { d.fill(1); }, {}},
        {"figures without fill or line",
         [](Drawing& d) {
             // Without a fill or a line the figure leaves no trace, not even in the bounds.
             d.rect({1, 2, 3, 4});
         },
         {}},
        {"an invisible fill",
         [](Drawing& d) {
             d.fill(0, 0).rect({-3, 2, 30, 4});
         },
         {-3, 2, 30, 4}},
        {"two figures",
         [](Drawing& d) {
             // The circle reaches 2.5 beyond its centre at 10, hence 12.5.
             d.fill(0).rect({0, 0, 2, 2}).circle({10, 10}, 2.5);
         },
         {0, 0, 12.5, 12.5}},
        {"an outline",
         [](Drawing& d) {
             d.line(2).roundRect({0, 0, 20, 10}, 3);
         },
         {-1, -1, 22, 12}},
        {"a level line",
         [](Drawing& d) {
             // Half the line's width is added on all sides, past both ends as well: 4 to 16 across
             // and 4 to 6 down.
             d.line(2).moveTo({5, 5}).lineTo({15, 5});
         },
         {4, 4, 12, 2}},
        {"a filled path",
         [](Drawing& d) {
             d.fill(0).moveTo({5, 5}).lineTo({15, 5}).lineTo({15, 20});
         },
         {5, 5, 10, 15}},
        {"the line ends",
         [](Drawing& d) {
             // The first square grows by 1 through its line, to -1 and 5. The second has none and
             // ends at 14, so the whole is 15 wide and 6 high.
             d.fill(0).line(2).rect({0, 0, 4, 4}).line(0).rect({10, 0, 4, 4});
         },
         {-1, -1, 15, 6}},
        {"a size below nothing",
         [](Drawing& d) {
             // Negative sizes draw nothing; they are not turned round into positive ones.
             d.fill(0).rect({5, 5, -3, 4}).circle({1, 1}, -1);
         },
         {}},
    };
    for (const auto& [name, draw, bounds] : cases) {
        Shape shape;
        draw(shape.drawing());
        EXPECT_EQ(shape.drawing().bounds(), bounds) << name;
        EXPECT_EQ(shape.contentBounds(), bounds) << name;
        // Clearing must also reach the bounds that the shape reports for its content.
        shape.drawing().clear();
        EXPECT_EQ(shape.contentBounds(), Rect()) << name;
    }
}

TEST(Drawing, CoversByFillsAndLinesOfAnyAlpha) {
    Shape shape;
    Drawing& drawing = shape.drawing();
    drawing.fill(0, 0).rect({0, 0, 40, 40}).rect({10, 10, 20, 20}); // with a hole
    EXPECT_TRUE(drawing.covers({5, 5}));
    EXPECT_FALSE(drawing.covers({20, 20}));
    // The left and upper edges belong to a figure, the right and lower ones do not.
    EXPECT_TRUE(drawing.covers({0, 0}));
    EXPECT_FALSE(drawing.covers({40, 39}));

    drawing.fill(0).rect({15, 15, 2, 2}); // another fill makes no hole in the first
    EXPECT_TRUE(drawing.covers({16, 16}));

    drawing.clear().line(4, 0, 0).circle({50, 50}, 20);
    // A line of width 4 covers 18 to 22 from the centre: 71 is 21 away, 73 is 23 away, and the
    // middle has no fill.
    EXPECT_TRUE(drawing.covers({71, 50}));
    EXPECT_FALSE(drawing.covers({73, 50}));
    EXPECT_FALSE(drawing.covers({50, 50}));

    drawing.clear().fill(0).roundRect({0, 0, 40, 20}, 10).ellipse({100, 0, 40, 20});
    // The corner's centre is (10, 10): (2, 2) is 11.3 away and beyond the radius of 10, (3, 4) is
    // 9.2 away and within.
    EXPECT_FALSE(drawing.covers({2, 2}));
    EXPECT_TRUE(drawing.covers({3, 4}));
    EXPECT_TRUE(drawing.covers({1, 10}));
    // Measured in radii of 20 and 10 from (120, 10), the squares add up to 0.64 + 0.49, more than
    // 1. The next point gives 0.42 + 0.36.
    EXPECT_FALSE(drawing.covers({104, 3}));
    EXPECT_TRUE(drawing.covers({107, 4}));

    // The polygon closes itself, and its long side is where x + y is 20.
    drawing.clear().fill(0).polygon({{0, 0}, {20, 0}, {0, 20}});
    EXPECT_TRUE(drawing.covers({5, 5}));
    EXPECT_FALSE(drawing.covers({15, 15}));
}

TEST(Drawing, PaintsHolesAndOutlines) {
    Shape shape;
    shape.drawing().fill(0xFF0000).rect({10, 10, 40, 40}).rect({20, 20, 20, 20});
    shape.drawing().fill(0x0000FF, 0).line(2, 0x00FF00).rect({60, 10, 20, 20});
    const Ref<Picture> picture = painted(shape);
    EXPECT_EQ(picture->pixel(10, 10), RED);
    EXPECT_EQ(picture->pixel(9, 10), 0u);
    EXPECT_EQ(picture->pixel(30, 30), 0u);
    EXPECT_EQ(picture->pixel(59, 9), GREEN); // corners are sharp
    EXPECT_EQ(picture->pixel(60, 20), GREEN);
    // The line lies half inside the figure, over 60 to 61, and beyond it the fill has an alpha of
    // 0.
    EXPECT_EQ(picture->pixel(61, 20), 0u);
    EXPECT_EQ(painted(shape, 0.5)->pixel(10, 10), 0x80FF0000);
}

TEST(Drawing, DrawsGradientsAcrossTheTurnedBox) {
    const struct {
        // The angle turns the direction from red to blue: 0 runs to the right and 90 runs down.
        double degrees;
        Point red, blue;
    } cases[] = {{0, {0, 25}, {99, 25}}, {90, {50, 0}, {50, 49}}, {-90, {50, 49}, {50, 0}}, {180, {99, 25}, {0, 25}}};
    for (const auto& [degrees, red, blue] : cases) {
        Shape shape;
        shape.drawing().gradient({0, 0, 100, 50}, degrees, {0xFF0000, 0x0000FF}, {1, 1}, {0, 1}).rect({0, 0, 100, 50});
        const Ref<Picture> picture = painted(shape);
        const auto channel = [&](Point point, int shift) {
            return int(picture->pixel(int(point.x), int(point.y)) >> shift & 0xFF);
        };
        // The centre of the outermost pixel lies a little within the gradient, so its channel does
        // not quite reach 255.
        EXPECT_GT(channel(red, 16), 248) << degrees;
        EXPECT_GT(channel(blue, 0), 248) << degrees;
        EXPECT_NEAR(channel({50, 25}, 16), 128, 5) << degrees;
    }
    // A box without width and a matrix that cannot be inverted are errors to cairo, and a context
    // in error ignores all later drawing. The red square proves that neither got that far.
    Shape flat; // draws nothing, and nothing breaks
    flat.drawing().gradient({0, 0, 0, 50}, 0, {1, 2}, {1, 1}, {0, 1}).rect({0, 0, 9, 9});
    flat.drawing().fill(make<Picture>(2, 2), Matrix::scaling(0, 1)).rect({0, 0, 9, 9});
    flat.drawing().fill(0xFF0000).rect({20, 0, 9, 9});
    EXPECT_EQ(painted(flat)->pixel(20, 0), RED);
}

TEST(Drawing, FillsWithPictures) {
    const Ref<Picture> picture = make<Picture>(2, 1);
    picture->setPixel(0, 0, RED);
    picture->setPixel(1, 0, BLUE);
    Shape shape;
    shape.drawing().fill(picture, Matrix::translation(10, 0)).rect({0, 0, 90, 20});
    const Ref<Picture> repeated = painted(shape);
    // The two pixels repeat from x = 10 in both directions, so even columns are red and odd ones
    // blue.
    EXPECT_EQ(repeated->pixel(5, 15), BLUE);
    EXPECT_EQ(repeated->pixel(10, 5), RED);
    EXPECT_EQ(repeated->pixel(11, 5), BLUE);
    EXPECT_EQ(repeated->pixel(88, 5), RED);
    EXPECT_EQ(repeated->pixel(90, 5), 0u);

    const Matrix placed{10, 0, 0, 10, 10, 0}; // from (10, 0) to (30, 10)
    shape.drawing().clear().fill(picture, placed, Drawing::Beyond::EXTEND).rect({0, 0, 90, 20});
    const Ref<Picture> extended = painted(shape);
    EXPECT_EQ(extended->pixel(0, 19), RED);
    EXPECT_EQ(extended->pixel(80, 5), BLUE);
    // The pixel's centre, 20.5, lies 0.55 of the way from the red centre at 15 to the blue one at
    // 25, which gives a blue of about 140.
    const uint32_t between = extended->pixel(20, 5); // smooth
    EXPECT_NEAR(int(between & 0xFF), 128, 20);
    EXPECT_EQ(painted(shape, 0.5)->pixel(80, 5), 0x800000FF);
}

TEST(Drawing, GoesOnFromThePenWhenTheLineChanges) {
    Shape shape;
    shape.drawing().line(2, 0xFF0000).moveTo({10, 10}).lineTo({30, 10}).line(2, 0x0000FF).lineTo({30, 40});
    const Ref<Picture> picture = painted(shape);
    EXPECT_EQ(picture->pixel(20, 10), RED);
    EXPECT_EQ(picture->pixel(30, 30), BLUE);
    // This point is halfway between the path's two ends, so it would be painted if the path were
    // closed.
    EXPECT_EQ(picture->pixel(20, 25), 0u);
}

TEST(Drawing, OutlinesAllFillsForMasks) {
    Shape shape;
    // Nothing is painted here: cairo is asked about the path alone, so a picture of one pixel is
    // enough for points far outside it.
    const auto masks = [&](double x, double y) {
        const Ref<Picture> picture = make<Picture>(1, 1);
        cairo_t* context = cairo_create(picture->surface());
        shape.drawing().outline(context);
        const bool inside = cairo_in_fill(context, x, y);
        cairo_destroy(context);
        return inside;
    };
    shape.drawing().fill(0, 0).rect({0, 0, 40, 40}).rect({10, 10, 20, 20});
    EXPECT_TRUE(masks(5, 5));
    EXPECT_FALSE(masks(20, 20)); // a hole
    shape.drawing().clear().fill(0).rect({0, 0, 40, 40}).fill(1).rect({10, 10, 20, 20});
    // Within one fill the inner square is a hole, but here it belongs to a second fill, and a mask
    // covers what either of them covers.
    EXPECT_TRUE(masks(20, 20)); // two fills
    shape.drawing().clear().line(4).rect({0, 0, 40, 40});
    // A line alone adds nothing to a mask.
    EXPECT_FALSE(masks(20, 20));
}
