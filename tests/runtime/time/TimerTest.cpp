/*
 * Checks timers without waiting, on a clock that the fixture holds. pass moves that clock and then
 * runs what is due, so however long the step, it is one single run. Callbacks append letters to
 * calls, which shows who was called and in what order.
 */
#include "runtime/time/Timer.h"

#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

class TimerTest : public testing::Test {
protected:
    TimerTest() {
        Clock::hold();
        pass(3'600'000); // other tests may have left some running
    }
    ~TimerTest() override {
        // A test's handler may refer to its local variables, which are gone by now.
        Loop::setErrorHandler(nullptr);
        Clock::release();
    }

    void pass(double milliseconds) {
        Clock::advance(milliseconds);
        Timer::runDue();
    }

    std::string calls;
};

} // namespace

TEST_F(TimerTest, CallsTheEarliestFirstAndStopsAfterItsCount) {
    Timer late(30, 1, [&] { calls += 'c'; });
    Timer early(10, 2, [&] { calls += 'a'; });
    late.start();
    early.start();
    EXPECT_NEAR(Timer::nextDue() - Clock::milliseconds(), 10, 1e-6);
    pass(9);
    EXPECT_EQ(calls, "");
    pass(1);
    // Now at 35 ms: early was due at 20 and late at 30, so one run calls both, the earlier first.
    pass(25);
    EXPECT_EQ(calls, "aac");
    EXPECT_FALSE(early.running());
    EXPECT_EQ(early.ticks(), 2);
    EXPECT_TRUE(std::isinf(Timer::nextDue()));
}

TEST_F(TimerTest, ContinuesFromNowAfterAStall) {
    Timer timer(20, 0, [&] { calls += 't'; });
    timer.start();
    // Fifty intervals have passed but give one call, and the next is due at 1000 + 20, not at a
    // multiple missed before.
    pass(1000);
    pass(19);
    EXPECT_EQ(calls, "t");
    pass(1);
    EXPECT_EQ(calls, "tt");
}

TEST_F(TimerTest, MayBeStoppedStartedAndDestroyedByItsOwnCall) {
    Timer stops(10, 0, [&] {
        calls += 's';
        stops.stop();
    });
    Timer again(0, 1, [&] {
        calls += 'r';
        again.start();
    });
    std::unique_ptr<Timer> dies = std::make_unique<Timer>(10, 0, [&] {
        calls += 'd';
        dies = nullptr;
    });
    auto other = std::make_unique<Timer>(11, 0, [&] { calls += 'o'; });
    Timer kills(10, 1, [&] { other = nullptr; });
    for (Timer* timer : {&stops, &again, dies.get(), other.get(), &kills})
        timer->start();
    // again is due at 0, then stops, dies and kills at 10 in the order of their start, and kills
    // removes other before its turn at 11. The restarted again waits for the next run although its
    // interval is 0.
    pass(20);
    EXPECT_EQ(calls, "rsd");
    pass(20);
    EXPECT_EQ(calls, "rsdr");
}

TEST_F(TimerTest, GivesErrorsToTheHandlerAndEndsWithItsOwner) {
    std::string error;
    Loop::setErrorHandler([&](const std::exception& caught) { error = caught.what(); });
    Ref<Object> owner = make<Object>();
    Timer owned(10, 0, {owner.get(), [&] { calls += 'o'; }});
    Timer fails(10, 0, [] { throw std::runtime_error("broken"); });
    // It is started first, so the "o" also shows that its exception does not keep later timers
    // from their call.
    fails.start();
    owned.start();
    pass(10);
    EXPECT_EQ(error, "broken");
    EXPECT_EQ(calls, "o");
    EXPECT_TRUE(fails.running());
    owner = nullptr;
    pass(10);
    EXPECT_FALSE(owned.running());
}
