#pragma once
#include <cstdint>

// All time that the client sees comes from here, so that a test can move it by hand: ten seconds of a countdown then
// take no time at all.
class Clock {
public:
    // Milliseconds since the start. They never run backwards.
    static double milliseconds();
    // Whether a moment of `milliseconds` has come. Sums of frames and seconds are off by a hair; this looks past it.
    static bool reached(double moment) { return milliseconds() >= moment - HAIR; }
    static constexpr double HAIR = 1e-6;
    // Milliseconds since 1970, in UTC.
    static int64_t wallMilliseconds();

    struct Fields {
        int year, month, day; // month 1 to 12
        int weekday;          // Sunday is 0
        int hour, minute, second;
    };
    static Fields utc(int64_t seconds);   // seconds since 1970
    static Fields local(int64_t seconds); // in the device's time zone

    // From now on time stands still but for `advance`. Only the loop advances it, see Loop::advance. The milliseconds
    // go on from a full second, so that frames fall at the same places each time.
    static void hold(int64_t wallMilliseconds = 1'700'000'000'000);
    static bool isHeld();
    static void advance(double milliseconds);
    static void release();
};
