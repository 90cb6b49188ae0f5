/*
 * Reckons the server's time as the device's wall clock plus a difference in whole seconds. Each
 * time the server tells replaces that difference; until the first one it is 0, and the device's
 * own time counts.
 */
#include "core/net/ServerClock.h"

#include "core/Host.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"

#include <cmath>

namespace {

void ping() {
    Host::instance().sendPing();
}

Timer& pings() {
    static Timer& timer = *new Timer(30'000, 0, &ping); // the timer lasts until the process ends
    return timer;
}

double deviceSeconds() {
    return static_cast<double>(Clock::wallMilliseconds()) / 1000;
}

Clock::Fields now() {
    return Clock::local(ServerClock::getServerNowSec());
}

} // namespace

void ServerClock::start() {
    ping();
    pings().start();
}

void ServerClock::stop() {
    pings().stop();
}

void ServerClock::recive(int32_t serverSeconds) {
    server = serverSeconds;
    updateTimeDelta(serverSeconds);
}

void ServerClock::updateTimeDelta(int32_t serverSeconds) {
    TIME_DELTA = toInt(serverSeconds - deviceSeconds());
}

int64_t ServerClock::getServerNowSec() {
    return toInt(deviceSeconds() + TIME_DELTA);
}

int ServerClock::getDay(double milliseconds) {
    // Turns a week that begins with Sunday as 0 into one that begins with Monday: Sunday gives (0
    // + 6) % 7 = 6, Monday 7 % 7 = 0.
    return (Clock::local(static_cast<int64_t>(std::floor(milliseconds / 1000))).weekday + 6) % 7;
}

int ServerClock::getCurrentDay() {
    return getDay(getServerNowSec() * 1000.0) + 1;
}

int ServerClock::getCurrentHour() {
    return now().hour;
}

int ServerClock::getCurrentMinute() {
    return now().minute;
}
