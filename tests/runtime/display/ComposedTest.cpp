/*
 * Checks that a kept image is cropped to its visible pixels and that old images are dropped when
 * many large ones pile up.
 */
#include "runtime/display/Composed.h"

#include "runtime/display/Picture.h"

#include <gtest/gtest.h>

TEST(Composed, KeepsOnlyThePixelsThatAreSeen) {
    const Ref<Picture> finished = make<Picture>(50, 40);
    Composed composed;
    composed.area = {-10, -10, 40, 30};
    composed.keep(finished->surface());
    EXPECT_EQ(composed.surface(), nullptr);
    EXPECT_FALSE(composed.stale);

    finished->fill({5, 6, 10, 3}, 0xFF123456);
    composed.keep(finished->surface());
    // The pixels from (5, 6) to (15, 9) move by the area's corner, -10 and -10, to (-5, -4) and
    // (5, -1).
    EXPECT_EQ(composed.covered(), (Area{-5, -4, 5, -1}));
}

TEST(Composed, ForgetsWhatWasNotPaintedForLongest) {
    const Ref<Picture> large = make<Picture>(1000, 1000);
    large->fill(large->area(), 0xFF123456);
    std::vector<std::unique_ptr<Composed>> all;
    for (int i = 0; i < 12; ++i) {
        all.push_back(std::make_unique<Composed>());
        all.back()->area = {0, 0, 1000, 1000};
        all.back()->keep(large->surface());
        // Asking for the surface counts as use, so the second image becomes the oldest.
        all.front()->surface(); // stays in use
    }
    EXPECT_FALSE(all.front()->stale);
    EXPECT_TRUE(all[1]->stale);
    EXPECT_FALSE(all.back()->stale);
}
