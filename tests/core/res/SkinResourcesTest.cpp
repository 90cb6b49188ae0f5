/*
 * Draws registered skins at different sizes and reads single pixels back, to prove that borders
 * keep their size while the middle grows. The source pictures are filled with random opaque
 * colours, so a matching pixel shows which source pixel it was taken from. The slicer is tested by
 * itself on its cuts and pieces. The SkinResources tests then go through the whole path, from a
 * registered name to a shape and from there into a Picture.
 */
#include "core/res/SkinResources.h"

#include "core/ui/img/ScaleGridSlicer.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/base/Numbers.h"
#include "tests/support/Resources.h"

#include <gtest/gtest.h>

namespace {

Ref<Picture> colourful(int width, int height) {
    const Ref<Picture> picture = make<Picture>(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            picture->setPixel(x, y, 0xFF000000 | uint32_t(randomInt(0, 0xFFFFFF)));
    return picture;
}

Ref<Picture> drawn(const std::string& skin, int width, int height) {
    const Ref<Picture> picture = make<Picture>(width, height);
    picture->draw(*SkinResources::getScaleBitmap(skin, width, height));
    return picture;
}

} // namespace

TEST(ScaleGridSlicer, CutsAlongTheInnerRectangle) {
    const Ref<Picture> picture = colourful(30, 20);
    const ScaleGridSlicer bordered(picture);
    EXPECT_EQ(bordered.right, 2);
    EXPECT_EQ(bordered.bottom, 2);
    // Despite their names, row holds the cuts along the width and col those along the height.
    // Without a rectangle the border is 2, so a width of 30 is cut at 2 and 28 and the middle
    // piece is 26 by 16.
    EXPECT_EQ(bordered.row, (std::array{0, 2, 28, 30}));
    EXPECT_EQ(bordered.col, (std::array{0, 2, 18, 20}));
    EXPECT_EQ(bordered.bitmapData[4]->area(), (Rect{0, 0, 26, 16}));
    // Piece 5 lies right of the middle and begins at (28, 2), so its (1, 3) is (29, 5) in the
    // picture.
    EXPECT_EQ(bordered.bitmapData[5]->pixel(1, 3), picture->pixel(29, 5));

    // An inner width of 0 still gives a middle piece one pixel wide, but a transparent one.
    const ScaleGridSlicer narrow(picture, Rect{10, 5, 0, 10});
    EXPECT_EQ(narrow.bitmapData[4]->area(), (Rect{0, 0, 1, 10}));
    EXPECT_EQ(narrow.bitmapData[4]->pixel(0, 0), 0u);

    // 10 + 25 runs past the width of 30. The corner is cut as asked, while the middle falls back
    // to 1 by 1 in both directions, although its height would fit.
    const ScaleGridSlicer tooLarge(picture, Rect{10, 5, 25, 10});
    EXPECT_EQ(tooLarge.bitmapData[0]->area(), (Rect{0, 0, 10, 5}));
    EXPECT_EQ(tooLarge.bitmapData[4]->area(), (Rect{0, 0, 1, 1}));

    EXPECT_EQ(ScaleGridSlicer(nullptr).bitmapData[8]->pixel(0, 0), 0u);
}

TEST(SkinResources, DrawPicturesAtAnySizeWithTheirBordersKept) {
    const Ref<Picture> picture = colourful(20, 20); // the border is 6 wide on the left, 8 on the right, 5 and 9 high
    Resources::addPictures({{"component_bg_bg", picture}});

    EXPECT_EQ(drawn("component_bg_bg", 20, 20)->argb(), picture->argb());

    const Ref<Picture> large = drawn("component_bg_bg", 300, 200);
    // Each pair is a point in the large drawing and its source. Right and lower borders count from
    // the far edge: 295 is 5 from the end of 300, which is 15 of 20. The middle is not stretched:
    // it spans columns 6 to 11 and rows 5 to 10, then repeats its last ones.
    const std::array<std::pair<Point, Point>, 7> same = {{
        {{1, 2}, {1, 2}}, // the corners keep their size
        {{295, 2}, {15, 2}},
        {{1, 191}, {1, 11}},
        {{299, 199}, {19, 19}},
        {{8, 7}, {8, 7}},    // everything else begins as it was
        {{200, 3}, {11, 3}}, // and goes on with its last column and row
        {{200, 100}, {11, 10}},
    }};
    for (const auto& [at, from] : same)
        EXPECT_EQ(large->pixel(int(at.x), int(at.y)), picture->pixel(int(from.x), int(from.y))) << at.x << " " << at.y;

    // The borders need 6 + 8 across and 5 + 9 down, 14 each way, so they must shrink to fit into
    // 7.
    const Ref<Picture> small = drawn("component_bg_bg", 7, 7); // half of each border
    EXPECT_EQ(small->pixel(0, 0), picture->pixel(0, 0));
    EXPECT_EQ(small->pixel(6, 6), picture->pixel(19, 19));
}

TEST(SkinResources, LeaveNoGapsOnAnyScreen) {
    Resources::addPicture("gapless", 30, 30, 0xFF336699);
    const Ref<Shape> shape = SkinResources::getScaleBitmap("gapless", 101, 77);
    // These scales put the edges of the pieces between pixels, where a seam would let the empty
    // background shine through and change the colour.
    for (const double scale : {1.37, 1.5, 0.8}) {
        const Ref<Picture> picture = make<Picture>(int(100 * scale), int(76 * scale));
        picture->draw(*shape, Matrix::scaling(scale, scale));
        for (int y = 0; y < picture->height(); ++y)
            for (int x = 0; x < picture->width(); ++x)
                ASSERT_EQ(picture->pixel(x, y), 0xFF336699) << scale << " " << x << " " << y;
    }
}

TEST(SkinResources, DrawAPictureAsSoonAsItIsThere) {
    const Resources resources("<late x='3' y='4' w='60' h='50'/>");
    const Ref<Shape> shape = SkinResources::getRectShape("late", "late");
    EXPECT_EQ(shape->position(), (Point{3, 4}));
    EXPECT_EQ(shape->width(), 0);
    Resources::addPicture("late", 10, 10);
    // The shape made earlier is filled in place. It keeps its position, and its size is the one
    // given here, not the 60 of the layout.
    SkinResources::drawByScaleBitmap("late", shape->drawing(), 70, 50);
    EXPECT_EQ(shape->bounds(), (Rect{3, 4, 70, 50}));
}

TEST(SkinResources, KeepTheSharedBordersWhole) {
    SkinResources::init();
    const Ref<Bitmap> border = SkinResources::selectBorder128;
    border->setPicture(nullptr); // as if its pack had come later
    Resources::addPicture("select_128_128", 128, 128);
    // The second call has to fill the existing Bitmap, since cells may already hold a reference to
    // it.
    SkinResources::init();
    Picture* const picture = border->picture();
    ASSERT_TRUE(picture);
    EXPECT_NE(border, SkinResources::npcBorder);

    Sprite cell;
    cell.add(border);
    DisplayUtil::clearChildren(&cell);
    EXPECT_EQ(border->picture(), picture);
    SkinResources::init();
    EXPECT_EQ(SkinResources::selectBorder128, border);
}
