/*
 * Applies looks and colour adjustments to a bitmap and reads back the filters and the tint it then
 * has. Matrices aren't compared entry by entry: a helper runs a sample colour through the single
 * filter and the tests compare the result. The calls on one object follow each other on purpose,
 * since each is expected to replace what the last one left.
 */
#include "core/utils/ColorStateFilters.h"

#include "core/utils/ColorMatrixUtil.h"
#include "runtime/display/Bitmap.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

// What the only filter of an object, a colour matrix, makes of a colour: red, green, blue.
std::array<int, 3> seen(const DisplayObject& object, std::array<double, 3> colour) {
    const auto& matrix = std::get<ColorMatrixFilter>(object.filters().at(0)).matrix;
    std::array<int, 3> result{};
    for (size_t row = 0; row < 3; ++row) {
        // Each row has five entries: the shares of red, green, blue and alpha, then a number to
        // add. The share of alpha is left out of the sum.
        const double* entry = &matrix[row * 5];
        const double sum = entry[0] * colour[0] + entry[1] * colour[1] + entry[2] * colour[2] + entry[4];
        // Nothing is limited to 0 to 255, so overshoots stay visible.
        result[row] = static_cast<int>(std::lround(sum));
    }
    return result;
}

} // namespace

TEST(ColorStateFilters, EachLookReplacesTheOneBefore) {
    Bitmap icon;
    ColorStateFilters::setGlow(&icon);
    ColorStateFilters::setColorState(&icon, ColorStateFilters::DISABLE);
    ASSERT_EQ(icon.filters().size(), 1u);
    EXPECT_EQ(seen(icon, {100, 0, 0}), (std::array{31, 31, 31}));
    // 7 is none of the known states, and still one filter remains.
    ColorStateFilters::setColorState(&icon, 7);
    EXPECT_EQ(icon.filters().size(), 1u);
    ColorStateFilters::setColorState(&icon);
    EXPECT_TRUE(icon.filters().empty());

    ColorStateFilters::setColorState(&icon, ColorStateFilters::HIGHTLIGHT);
    // Each channel is multiplied by 1.5.
    EXPECT_EQ(seen(icon, {100, 10, 0}), (std::array{150, 15, 0}));
    ColorStateFilters::setColorState(&icon, ColorStateFilters::HIT);
    EXPECT_TRUE(std::holds_alternative<BevelFilter>(icon.filters().at(0)));
    ColorStateFilters::setColorState(&icon, ColorStateFilters::LIGHT);
    EXPECT_EQ(std::get<GlowFilter>(icon.filters().at(0)).color, 0xFFFF00u);
    ColorStateFilters::setbwBitmap(&icon, false);
    EXPECT_TRUE(icon.filters().empty());
    ColorStateFilters::setColorState(nullptr);
}

TEST(ColorStateFilters, Tints) {
    Bitmap icon;
    ColorStateFilters::applyColor(&icon, 0xFF0010);
    // The colour is added, channel by channel: 0xFF is 255 and 0x10 is 16. Black, below, takes the
    // tint away.
    EXPECT_EQ(icon.colorTransform(), (ColorTransform{.redOffset = 255, .blueOffset = 16}));
    ColorStateFilters::applyColor(&icon, 0);
    EXPECT_EQ(icon.colorTransform(), ColorTransform());
}

TEST(ColorMatrixUtil, AdjustsFromTheOriginalColoursEachTime) {
    Bitmap icon;
    // Values beyond the lower end stop at grey.
    ColorMatrixUtil::adjustSaturation(&icon, -150);
    EXPECT_EQ(seen(icon, {100, 0, 0}), (std::array{31, 31, 31}));
    // Neither 0 nor a value that isn't a number touches the filter already there.
    ColorMatrixUtil::adjustSaturation(&icon, 0);
    ColorMatrixUtil::adjustSaturation(&icon, std::nan(""));
    EXPECT_EQ(seen(icon, {100, 0, 0}), (std::array{31, 31, 31}));
    ColorMatrixUtil::adjustSaturation(&icon, 50); // 2.5 times as colourful
    // The grey of this red is about 31. Going 2.5 times as far from it gives 250 - 46 = 204, and 0
    // - 46 for the others.
    EXPECT_EQ(seen(icon, {100, 0, 0}), (std::array{204, -46, -46}));
    ColorMatrixUtil::adjustBrightness(&icon, -30);
    EXPECT_EQ(seen(icon, {100, 50, 0}), (std::array{70, 20, -30}));
    ColorMatrixUtil::adjustContrast(&icon, -50);
    // Distances from 63.5 are halved here and doubled below: 0 becomes 31.75, then -63.5, each
    // rounded.
    EXPECT_EQ(seen(icon, {100, 127, 0}), (std::array{82, 95, 32}));
    ColorMatrixUtil::adjustContrast(&icon, 50);
    EXPECT_EQ(seen(icon, {100, 127, 0}), (std::array{137, 191, -64}));
    ColorMatrixUtil::adjustHue(&icon, 180);
    EXPECT_EQ(seen(icon, {100, 100, 100}), (std::array{100, 100, 100}));
    EXPECT_EQ(seen(icon, {100, 0, 0}), (std::array{-57, 43, 43}));
    ColorMatrixUtil::adjustHue(&icon, 1, false);
    EXPECT_TRUE(icon.filters().empty());
}
