/*
 * Checks that the space around a centred landscape is filled with its mirror image. Coloured
 * edges, red on the left and blue on the right, make the mirroring visible in sampled pixels of
 * the painted frame.
 */
#include "core/ui/img/MirroredSides.h"

#include "core/utils/DisplayUtil.h"
#include "runtime/display/Bitmap.h"
#include "tests/support/StageFixture.h"

class MirroredSidesTest : public StageFixture {
protected:
    void show(int width, int height) {
        const Ref<Picture> picture = make<Picture>(width, height);
        picture->fill({0, 0, double(width), double(height)}, 0xFF00FF00);
        picture->fill({0, 0, 10, double(height)}, 0xFFFF0000);
        picture->fill({width - 10.0, 0, 10, double(height)}, 0xFF0000FF);
        landscape->setPicture(picture);
        ScreenAlign::alginScreenCenter(landscape);
        scene->add(landscape);
        stage->add(scene);
        drawMirroredSides(*scene, *landscape);
        stage->paintFrame();
    }
    char colour(int x, int y) const {
        const uint32_t pixel = stage->frame().pixel(x, y) & 0xFFFFFF;
        return pixel == 0xFF0000 ? 'r' : pixel == 0x00FF00 ? 'g' : pixel == 0x0000FF ? 'b' : '-';
    }

    const Ref<Sprite> scene = make<Sprite>();
    const Ref<Bitmap> landscape = make<Bitmap>();
};

TEST_F(MirroredSidesTest, FillTheWindowAroundALandscape) {
    show(900, 600);
    for (const int y : {2, 300, 637}) {
        std::string row;
        // The landscape covers x 30 to 930. At 25 its red edge is mirrored, and at 2 the mirror is
        // already past those 10 pixels and green; the right side does the same with blue.
        for (const int x : {2, 25, 35, 480, 925, 935, 957})
            row += colour(x, y);
        EXPECT_EQ(row, "grrgbbg") << y;
    }
}

TEST_F(MirroredSidesTest, AreNotDrawnWhereTheLandscapeFillsTheWindow) {
    show(1200, 768);
    EXPECT_TRUE(scene->drawing().isEmpty());
}
