/*
 * Checks that a held clock moves by advance, takes its wall time along and does not fall back when
 * it is released. The second test splits seconds since 1970 into calendar fields.
 */
#include "runtime/time/Clock.h"

#include <gtest/gtest.h>

TEST(Clock, MovesByHandWhileItIsHeldAndNeverBackwards) {
    const double before = Clock::milliseconds();
    Clock::hold(1'700'000'000'000);
    const double start = Clock::milliseconds();
    EXPECT_GE(start, before);
    EXPECT_EQ(Clock::milliseconds(), start);
    for (int frame = 0; frame < 30; ++frame)
        Clock::advance(1000.0 / 30);
    // Thirty steps of 33.33 ms may miss 1000 by a rounding error, which reached has to forgive.
    EXPECT_TRUE(Clock::reached(start + 1000));
    EXPECT_FALSE(Clock::reached(start + 1000.1));
    EXPECT_EQ(Clock::wallMilliseconds(), 1'700'000'001'000);
    Clock::advance(3'600'000);
    Clock::release();
    EXPECT_GE(Clock::milliseconds(), start + 3'601'000 - Clock::HAIR);
    EXPECT_GT(Clock::wallMilliseconds(), 1'700'000'001'000);
}

TEST(Clock, TellsTheCalendar) {
    const Clock::Fields time = Clock::utc(1'709'251'199); // the last second of 29 February 2024
    EXPECT_EQ(time.year, 2024);
    EXPECT_EQ(time.month, 2);
    EXPECT_EQ(time.day, 29);
    EXPECT_EQ(time.weekday, 4);
    EXPECT_EQ(time.hour, 23);
    EXPECT_EQ(time.minute, 59);
    EXPECT_EQ(time.second, 59);
    // One second before 1970 began, so the years have to be rounded down, not towards zero.
    EXPECT_EQ(Clock::utc(-1).year, 1969);
}
