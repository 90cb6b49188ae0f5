/*
 * Checks on a held device clock how server time follows from an offset, when pings go out and how
 * calendar fields are read, with a fixture that resets the static state after each test.
 */
#include "core/net/ServerClock.h"

#include "core/Host.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"

#include <gtest/gtest.h>

namespace {

constexpr int64_t DEVICE = 1'700'000'000'700; // what the device's clock says when a test begins

class ServerClockTest : public testing::Test, public Object {
protected:
    ServerClockTest() {
        Clock::hold(DEVICE);
        Host::instance().sendPing = {this, [this] { ++pings; }};
    }
    ~ServerClockTest() override {
        ServerClock::stop();
        ServerClock::TIME_DELTA = 0;
        Host::instance().sendPing = nullptr;
        Clock::release();
    }

    int pings = 0;
};

} // namespace

TEST_F(ServerClockTest, FollowsTheLatestAnswerWhateverTheDeviceSays) {
    EXPECT_EQ(ServerClock::getServerNowSec(), 1'700'000'000);
    ServerClock::updateTimeDelta(1'700'000'000);
    EXPECT_EQ(ServerClock::TIME_DELTA, 0); // less than a second is cut off
    EXPECT_EQ(ServerClock::getServerNowSec(), 1'700'000'000);

    ServerClock::recive(1'700'003'601);
    EXPECT_EQ(ServerClock::server, 1'700'003'601);
    Clock::advance(10'000);
    // The answer lay 3,600.3 s ahead of the device. Cut to 3,600 and added to a device clock that
    // now ends in 010.7, it gives 3610, not 3611.
    EXPECT_EQ(ServerClock::getServerNowSec(), 1'700'003'610);
    ServerClock::recive(1'600'000'000);
    EXPECT_EQ(ServerClock::getServerNowSec(), 1'600'000'000);
}

TEST_F(ServerClockTest, PingsAtOnceAndEveryThirtySeconds) {
    ServerClock::start();
    ServerClock::start();
    EXPECT_EQ(pings, 2);
    Loop::advance(29'900);
    EXPECT_EQ(pings, 2);
    // 59.9 s have passed in all, so one timer gives one more ping; a second one left by the double
    // start would make it four.
    Loop::advance(30'000);
    EXPECT_EQ(pings, 3);
    ServerClock::stop();
    Loop::advance(60'000);
    EXPECT_EQ(pings, 3);
}

TEST_F(ServerClockTest, ReadsTheCalendarOfTheDevice) {
    std::tm evening{};
    evening.tm_year = 123;
    evening.tm_mon = 10;
    evening.tm_mday = 19; // a Sunday
    evening.tm_hour = 21;
    evening.tm_min = 5;
    evening.tm_isdst = -1;
    const std::time_t sunday = std::mktime(&evening);
    // The extra second makes up for the cut: the offset loses 0.3 s, and server time becomes
    // sunday plus 0.7 s instead of falling into 21:04.
    ServerClock::updateTimeDelta(static_cast<int32_t>(sunday) + 1);
    EXPECT_EQ(ServerClock::getCurrentDay(), 7);
    EXPECT_EQ(ServerClock::getCurrentHour(), 21);
    EXPECT_EQ(ServerClock::getCurrentMinute(), 5);
    // getDay counts from Monday as 0, so Sunday is 6 here, while getCurrentDay calls it 7.
    EXPECT_EQ(ServerClock::getDay(double(sunday) * 1000), 6);
    EXPECT_EQ(ServerClock::getDay(double(sunday + 86'400) * 1000), 0);
}
