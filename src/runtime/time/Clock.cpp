/*
 * Gives the time from the system's clocks or, while held, from variables that stand still until
 * advance() moves them. hold() switches to the variables and release() back; `gained` then carries
 * the difference on, so that milliseconds() continues from where it was held. This state is global
 * and shared by all callers.
 */
#include "runtime/time/Clock.h"

#include <chrono>
#include <cmath>
#include <ctime>

namespace {

double sinceStart() {
    static const auto start = std::chrono::steady_clock::now();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

bool held = false;
double now = 0;         // while it is held
double wallAtStart = 0; // the wall clock at 0 milliseconds, while it is held
double gained = 0;      // how far the clock is ahead of the real one since it was last held

Clock::Fields fields(const std::tm& time) {
    return {time.tm_year + 1900, time.tm_mon + 1, time.tm_mday, time.tm_wday, time.tm_hour, time.tm_min, time.tm_sec};
}

} // namespace

double Clock::milliseconds() {
    return held ? now : sinceStart() + gained;
}

int64_t Clock::wallMilliseconds() {
    // HAIR keeps a sum just below a full millisecond from being floored to the one before.
    if (held)
        return static_cast<int64_t>(std::floor(wallAtStart + now + HAIR));
    const auto wall = std::chrono::system_clock::now().time_since_epoch();
    return std::chrono::duration_cast<std::chrono::milliseconds>(wall).count();
}

Clock::Fields Clock::utc(int64_t seconds) {
    const std::time_t time = seconds;
    std::tm result{};
    gmtime_r(&time, &result);
    return fields(result);
}

Clock::Fields Clock::local(int64_t seconds) {
    const std::time_t time = seconds;
    std::tm result{};
    localtime_r(&time, &result);
    return fields(result);
}

void Clock::hold(int64_t wallMilliseconds) {
    // At 2300 it goes on from 3000, and `wallAtStart` makes the wall clock show the given time at
    // that moment.
    now = std::ceil(milliseconds() / 1000) * 1000;
    wallAtStart = static_cast<double>(wallMilliseconds) - now;
    held = true;
}

bool Clock::isHeld() {
    return held;
}

void Clock::advance(double milliseconds) {
    if (held && milliseconds > 0)
        now += milliseconds;
}

void Clock::release() {
    if (!held)
        return;
    gained = now - sinceStart();
    held = false;
}
