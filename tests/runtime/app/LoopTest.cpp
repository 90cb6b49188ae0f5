/*
 * Pins down the main loop: the order of work within a turn, the pace of frames, painting on
 * request, errors and quitting. With the clock held, time passes only when a test moves it.
 * Advancing the loop runs the frames that fall due on the way, while moving the clock by itself
 * and then calling turn shows what a single turn does.
 */
#include "runtime/app/Loop.h"

#include "runtime/base/Log.h"
#include "runtime/display/DisplayObject.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "runtime/time/Tween.h"

#include <chrono>
#include <gtest/gtest.h>

namespace {

class LoopTest : public testing::Test {
protected:
    LoopTest() { Clock::hold(); }
    ~LoopTest() override {
        // The handler set in a test refers to that test's locals and must not outlive them.
        Loop::setErrorHandler(nullptr);
        Clock::release();
    }

    // A callback of this test: it ends with it.
    Callback<void()> does(std::function<void()> action) { return {owner.get(), std::move(action)}; }
    Callback<void()> say(char letter) {
        return does([this, letter] { calls += letter; });
    }

    Ref<Object> owner = make<Object>();
    std::string calls;
};

} // namespace

TEST_F(LoopTest, EachTurnHasItsOrder) {
    const Ref<DisplayObject> panel = make<DisplayObject>();
    Timer timer(1, 1, say('t'));
    timer.start();
    Loop::painting().add(say('p'));
    Loop::frame().add(say('f'));
    Loop::input().add(say('i'));
    Loop::later(does([&] {
        calls += 'l';
        Loop::later(say('m')); // in the next turn
    }));
    Tween::to(panel, 0).x(1).done(say('w'));
    Clock::advance(Loop::FRAME);
    Loop::turn(0);
    // The callbacks were registered in another order, so this is the loop's own: input, postponed
    // calls, timers, tweens, frame, painting.
    EXPECT_EQ(calls, "iltwfp");
    Loop::turn(0);
    // No time has passed since the first turn, so there is neither a frame nor painting, only
    // input and the call that was postponed from within a postponed call.
    EXPECT_EQ(calls, "iltwfpim");
}

TEST_F(LoopTest, AdvancesFrameByFrameAndTimersBetween) {
    int frames = 0;
    int ticks = 0;
    Loop::frame().add(does([&] { ++frames; }));
    Timer timer(20, 0, does([&] { ++ticks; }));
    timer.start();
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < 100; ++i)
        Loop::advance(100);
    // Ten seconds in steps of 100 ms: 300 frames are 30 a second, and a tick each 20 ms makes 500.
    // The steps are no multiple of a tick or a frame pair, so nothing may be lost at their
    // borders.
    EXPECT_EQ(frames, 300);
    EXPECT_EQ(ticks, 500);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5));
}

TEST_F(LoopTest, AdvancesUntilAConditionHolds) {
    const double start = Clock::milliseconds();
    bool done = false;
    Tween::call(0.5, does([&] { done = true; }));
    EXPECT_TRUE(Loop::advanceUntil([&] { return done; }, 2000));
    // The tween counts in seconds and the limit in milliseconds. The wait ends with the condition
    // after 500 ms, not at 2000, and the one in vain uses up its whole 50.
    EXPECT_NEAR(Clock::milliseconds() - start, 500, 1e-3);
    EXPECT_FALSE(Loop::advanceUntil([] { return false; }, 50));
    EXPECT_NEAR(Clock::milliseconds() - start, 550, 1e-3);
}

TEST_F(LoopTest, PaintsBetweenFramesWhenAsked) {
    Loop::frame().add(say('f'));
    Loop::painting().add(say('p'));
    Loop::advance(Loop::FRAME);
    for (int i = 0; i < 8; ++i) { // a finger that moves 240 times a second
        Loop::redraw();
        Clock::advance(Loop::FRAME / 8);
        Loop::turn(0);
    }
    // Eight requests within one frame's time give a single extra painting, and the last one falls
    // together with the regular frame.
    EXPECT_EQ(calls, "fppfp");
}

TEST_F(LoopTest, MissedFramesAreLeftOut) {
    int frames = 0;
    Loop::frame().add(does([&] { ++frames; }));
    Clock::advance(10'000);
    for (int i = 0; i < 5; ++i)
        Loop::turn(0);
    // Ten seconds would hold 300 frames, but only one is run, and the later turns do not catch up
    // on the rest.
    EXPECT_EQ(frames, 1);
}

TEST_F(LoopTest, GoesOnAfterAnErrorAnywhere) {
    std::string errors;
    Log::setSink([] {});
    Loop::setErrorHandler([&](const std::exception& error) {
        errors += error.what();
        // An error from the handler must not stop the turn either.
        throw std::runtime_error("the handler itself");
    });
    const auto fail = [this](const char* where) { return does([where] { throw std::runtime_error(where); }); };
    Loop::input().add(fail("i"));
    Loop::later(fail("l"));
    Loop::frame().add(fail("f"));
    Loop::frame().add(say('f'));
    Tween::call(0, fail("w"));
    Tween::call(0, say('w'));
    Loop::later(does([] { throw 1; }));
    Clock::advance(Loop::FRAME);
    Loop::turn(0);
    Log::setSink(nullptr);
    EXPECT_EQ(calls, "wf");
    // Each failure is reported in the order of the turn, and a thrown number is wrapped in an
    // exception with a text of its own. The callbacks beside the failing ones still ran.
    EXPECT_EQ(errors, "ilan error of no known kindwf");
}

TEST_F(LoopTest, RunsUntilItIsToldToQuit) {
    // The loop's run waits in real time, so a held clock would never reach the timer.
    Clock::release();
    Loop::frame().add(say('f'));
    Timer timer(80, 1, [] { Loop::quit(); });
    timer.start();
    const double start = Clock::milliseconds();
    Loop::run();
    EXPECT_GE(Clock::milliseconds() - start, 80 - 1e-3);
    EXPECT_GE(calls.size(), 1u);
    // At 30 frames a second two or three fit into 80 ms. The lower bound leaves room for a slow
    // machine.
    EXPECT_LE(calls.size(), 3u);
}
