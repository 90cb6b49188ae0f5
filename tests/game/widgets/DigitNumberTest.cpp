/*
 * Checks how a number becomes one picture put together from digit pictures. The digits differ in
 * colour, so a test can tell from single pixels which digit lies where. Side by side, overlapping
 * and fixed places are covered, as well as a digit without a picture.
 */
#include "game/widgets/DigitNumber.h"

#include "tests/support/Resources.h"

#include <gtest/gtest.h>

// Digits of 10 x 20, each of a colour of its own; a 7 is missing.
class DigitNumberTest : public testing::Test {
protected:
    DigitNumberTest() {
        for (const int digit : {0, 1, 2, 3, 4, 5, 6, 8, 9})
            Resources::addPicture("test_digit_" + std::to_string(digit), 10, 20, 0xFF000000u + uint32_t(digit));
        Resources::addPicture("test_minus", 6, 4, 0xFFFF0000u);
    }
    // The colours in the middle of each place.
    static std::vector<uint32_t> seen(const DigitNumber& number, std::vector<int> places) {
        std::vector<uint32_t> colours;
        // Row 2 lies within the minus sign too, which is only 4 high. The mask drops the alpha, so
        // digit n reads as n.
        for (const int x : places)
            colours.push_back(number.picture()->pixel(x, 2) & 0xFFFFFF);
        return colours;
    }
};

TEST_F(DigitNumberTest, PutsDigitsSideBySide) {
    DigitNumber number("test_digit_");
    number.setNumber(-120, "test_minus");
    // The sign takes 6 and three digits take 10 each. They begin at 0, 6, 16 and 26, which is why
    // the samples are not evenly spaced.
    EXPECT_EQ(number.width(), 36);
    EXPECT_EQ(number.height(), 20);
    EXPECT_EQ(seen(number, {3, 11, 21, 31}), (std::vector<uint32_t>{0xFF0000, 1, 2, 0}));

    const Picture* shown = number.picture();
    number.setNumber(-120, "test_minus");
    EXPECT_EQ(number.picture(), shown) << "the same again costs nothing";
    // This value has no positive counterpart in 64 bits, so simply negating it would overflow. No
    // sign picture is given, so 16 digits of 10 make the width.
    number.setNumber(INT64_MIN);
    EXPECT_EQ(number.width(), 160) << "19 digits, of which three are missing";
    number.setNumber(7);
    EXPECT_FALSE(number.picture());
    number.setNumber(0);
    EXPECT_EQ(number.width(), 10);
}

TEST_F(DigitNumberTest, DigitsOverlapOrKeepTheirPlaces) {
    DigitNumber overlapping("test_digit_", DigitNumber::apart(-4));
    overlapping.setNumber(123);
    // Each digit starts 10 - 4 = 6 after the last: 0, 6 and 12, with the end at 22. At 9 and 15
    // two digits overlap, and the later one is on top.
    EXPECT_EQ(overlapping.width(), 22);
    EXPECT_EQ(seen(overlapping, {3, 9, 15}), (std::vector<uint32_t>{1, 2, 3}));

    DigitNumber placed("test_digit_", DigitNumber::every(30));
    placed.setNumber(172, "test_minus");
    // Places start at 0, 30, 60 and 90. The missing 7 leaves the one at 60 empty, and the 2 does
    // not move up.
    EXPECT_EQ(seen(placed, {3, 35, 65, 95}), (std::vector<uint32_t>{0xFF0000, 1, 0, 2}));
}
