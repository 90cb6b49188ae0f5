/*
 * Checks easing curves and tweens frame by frame on a held clock. pass goes through time in frames
 * of 1/30 s, while stall puts any time into one frame, as when the program was stuck. Callbacks
 * made by say append a letter to calls, so the expected text proves which of them ran, how often
 * and in what order. Most checks are about who wins when tweens meet: a newer one, a stop, a
 * restart or a target that dies.
 */
#include "runtime/time/Tween.h"

#include "runtime/app/Loop.h"
#include "runtime/display/DisplayObject.h"
#include "runtime/time/Clock.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

class TweenTest : public testing::Test {
protected:
    TweenTest() { Clock::hold(); }
    // The callbacks point to this fixture, so none may be left when it goes. Tweens of the panel
    // are stopped here; a call or a tween of another target must have ended within its test, or
    // the expectation fails.
    ~TweenTest() override {
        Tween::stopAll(panel);
        Tween::runFrame();
        EXPECT_FALSE(Tween::anyRunning());
        Clock::release();
    }

    static void pass(double seconds) {
        // Rounds to whole frames: 0.4 s are 12 of them, and less than half a frame would be none.
        for (int frame = 0, frames = static_cast<int>(std::lround(seconds * 30)); frame < frames; ++frame)
            stall(1.0 / 30);
    }
    // A single frame after so much time.
    static void stall(double seconds) {
        Clock::advance(seconds * 1000);
        Tween::runFrame();
    }
    Callback<void()> say(char letter) {
        return [this, letter] { calls += letter; };
    }

    Ref<DisplayObject> panel = make<DisplayObject>();
    std::string calls;
};

} // namespace

TEST(Ease, StartsAtTheStartAndEndsAtTheEnd) {
    // A braced list needs one type for its elements, so the plain functions are wrapped by hand.
    for (const Callback<double(double)>& ease :
         {Callback<double(double)>(Ease::out), Callback<double(double)>(Ease::linear),
          Callback<double(double)>(Ease::inOut), Ease::back(0), Ease::back(0.222)}) {
        EXPECT_NEAR(ease(0), 0, 1e-9);
        EXPECT_NEAR(ease(1), 1, 1e-9);
    }
    EXPECT_GT(Ease::out(0.3), 0.3);
    const auto highest = [](const Callback<double(double)>& ease) {
        double most = 0;
        for (double t = 0; t <= 1; t += 0.001)
            most = std::max(most, ease(t));
        return most;
    };
    // The argument is how far the curve shoots beyond its end: 0.222 peaks at 1.222, and 0 stays
    // within 1.
    EXPECT_NEAR(highest(Ease::back(0.222)), 1.222, 1e-4);
    EXPECT_LE(highest(Ease::back(0)), 1);
}

TEST_F(TweenTest, MovesFromWhereTheTargetIsWhenItBegins) {
    panel->setX(-5);
    // The start value is read after the delay and after the started callback, so x goes from 10 to
    // 20, not from -5. At 1.0 s, half of the way is done: 10 + 10 * 0.5 = 15.
    Tween::to(panel, 1).x(20).ease(Ease::linear).delay(0.5).started([&] { panel->setX(10); }).done(say('d'));
    pass(0.4);
    EXPECT_EQ(panel->x(), -5);
    pass(0.6);
    EXPECT_NEAR(panel->x(), 15, 1e-6);
    EXPECT_EQ(calls, "");
    pass(0.5);
    EXPECT_EQ(panel->x(), 20);
    EXPECT_EQ(calls, "d");
}

TEST_F(TweenTest, DurationZeroCompletesWithTheNextFrame) {
    Tween::to(panel, 0).x(7).done(say('d'));
    Tween::call(0, say('c'));
    // One yoyo leads to 7 and back again, so y rests at 0 even without a duration.
    Tween::to(panel, 0).y(7).yoyo(1).done(say('e'));
    EXPECT_EQ(panel->x(), 0);
    stall(1.0 / 30);
    EXPECT_EQ(panel->position(), (Point{7, 0}));
    EXPECT_EQ(calls, "dce");
}

TEST_F(TweenTest, ANewerTweenTakesOneProperty) {
    Tween both = Tween::to(panel, 1).x(100).y(100).ease(Ease::linear).done(say('b'));
    Tween fadeOut = Tween::to(panel, 1).alpha(0).done(say('o'));
    pass(0.5);
    // Takes x away from the first tween, which goes on with y alone: 50 now, 70 after another 0.2
    // s, and it still calls its done.
    Tween::to(panel, 1).x(0).ease(Ease::linear).done(say('x'));
    Tween::to(panel, 0.1).alpha(1).done(say('i'));
    Tween::to(panel, 0.1).alpha(0.5).delay(5); // takes nothing before it begins
    // A new tween takes a property with its first frame, not when it is made. Then fadeOut has
    // nothing left to move and ends without calling done.
    EXPECT_TRUE(fadeOut.running());
    pass(0.2);
    EXPECT_FALSE(fadeOut.running());
    EXPECT_EQ(panel->alpha(), 1);
    EXPECT_LT(panel->x(), 50);
    EXPECT_NEAR(panel->y(), 70, 1e-6);
    pass(1);
    EXPECT_EQ(panel->position(), (Point{0, 100}));
    EXPECT_EQ(calls, "ibx"); // what fades in is not closed by the end of its fading out
}

TEST_F(TweenTest, CountsRunsRightAlsoAfterAStall) {
    struct Case {
        int times;
        double seconds;
        double x;
        bool running;
    };
    // A yoyo adds a run to the first one, and odd runs, counted from 0, go back: 1.25 s is a
    // quarter into run 1, so x is 75, and 2.25 s is a quarter into run 2, so x is 25. With the
    // largest int, the number of runs is one more than an int can hold.
    for (const Case& expected :
         {Case{1, 1.25, 75, true}, Case{1, 2, 0, false}, Case{2, 2.25, 25, true}, Case{2, 9, 100, false},
          Case{-1, 1001.25, 75, true}, Case{2'147'483'647, 1001.25, 75, true}}) {
        for (const bool smoothly : {true, false}) {
            panel->setX(0);
            Tween tween = Tween::to(panel, 1).x(100).ease(Ease::linear).yoyo(expected.times);
            // The first frame goes by itself, because a long time before it would not be counted
            // in full.
            stall(1.0 / 30);
            smoothly ? pass(expected.seconds - 1.0 / 30) : stall(expected.seconds - 1.0 / 30);
            // 1.25 s are 37.5 frames, but pass makes only whole ones. Half a frame moves x by 100
            // / 60 = 1.67, hence the 1.7.
            EXPECT_NEAR(panel->x(), expected.x, 1.7) << expected.times << ' ' << expected.seconds;
            EXPECT_EQ(tween.running(), expected.running) << expected.times << ' ' << expected.seconds;
            tween.stop();
        }
    }
}

TEST_F(TweenTest, WhatPassedBeforeItsFirstFrameDoesNotSwallowIt) {
    Tween::to(panel, 0.3).alpha(0);
    // The stall is longer than the whole tween, yet the first frame only begins the fade, so that
    // it can be seen.
    stall(2);
    EXPECT_GT(panel->alpha(), 0.7);
    pass(0.3);
    EXPECT_EQ(panel->alpha(), 0);
}

TEST_F(TweenTest, ASequenceRunsInTurnAndRestarts) {
    panel->setAlpha(0);
    Tween shown = Tween::sequence({Tween::to(panel, 0.5).alpha(0.8).scale(2).done(say('1')), Tween::call(0.5, say('2')),
                                   Tween::to(panel, 0.2).alpha(0).done(say('3'))})
                      .done(say('d'));
    pass(0.6);
    EXPECT_NEAR(panel->alpha(), 0.8, 1e-9);
    EXPECT_EQ(panel->scaleY(), 2);
    shown.restart(); // while it runs
    // Counted from the restart, the first step ends at 0.5 s, the second at 1.0 and the third at
    // 1.2. So 0.9 s add only another "1".
    pass(0.9);
    EXPECT_EQ(calls, "11");
    pass(0.3);
    EXPECT_EQ(calls, "1123d");
    EXPECT_FALSE(shown.running());
    panel->setScale(0);
    shown.restart(); // after its end
    // The step has to read its start value anew: from the 0 set above the scale is still under 1,
    // from an older value it would not be.
    stall(1.0 / 30);
    EXPECT_LT(panel->scaleX(), 1);
    stall(10); // all steps in one frame, in their order
    EXPECT_EQ(calls, "1123d123d");
    EXPECT_EQ(panel->alpha(), 0);
}

TEST_F(TweenTest, ASequenceMayRestartItselfAtItsEnd) {
    Tween pulse = Tween::sequence({Tween::call(0.1, say('a')), Tween::call(0.1, say('b'))});
    pulse.done([&] {
        calls += 'd';
        // A round adds three letters, so it restarts at 3 and 6 and ends at 9.
        if (calls.size() < 8)
            pulse.restart();
    });
    pass(1.5);
    EXPECT_EQ(calls, "abdabdabd");
}

TEST_F(TweenTest, CallbacksStopAndStartOthers) {
    Tween other = Tween::to(panel, 0.1).y(50).done(say('o'));
    Tween self = Tween::to(panel, 1).x(100).ease(Ease::linear).done(say('s'));
    self.updated([&] {
        // Runs again in later frames, when other has long been stopped; a second stop must do no
        // harm.
        other.stop();
        // x is 46.7 after 14 frames and 50 after 15, where it stops without calling done.
        if (panel->x() > 49)
            self.stop();
    });
    // Makes new tweens out of a running callback, three deep, while the frame is still at work on
    // the others.
    Tween::call(0, [&] { Tween::call(0, [&] { Tween::call(0, say('c')); }); });
    stall(1.0 / 30);
    other.stop();
    pass(2);
    EXPECT_NEAR(panel->x(), 50, 1e-6);
    EXPECT_LT(panel->y(), 50);
    EXPECT_EQ(calls, "c");
}

TEST_F(TweenTest, EndsWithItsTargetOrOwner) {
    Ref<DisplayObject> dying = make<DisplayObject>();
    const Weak<DisplayObject> seen = dying;
    Ref<Object> owner = make<Object>();
    // Drops the only reference to the target in the middle of the tween's own update.
    Tween moving = Tween::to(dying, 0.1).x(10).updated([&] { dying = nullptr; }).done(say('m'));
    // The second step has no target, but it is not reached once the target of the first has died.
    Tween chain = Tween::sequence({Tween::to(dying, 0.1).y(10), Tween::call(0, say('s'))});
    Tween::call(0.1, {owner.get(), [&] { calls += 'o'; }});
    pass(1.0 / 30);
    EXPECT_FALSE(seen); // a tween keeps nobody alive
    EXPECT_FALSE(moving.running());
    owner = nullptr;
    pass(0.5);
    EXPECT_FALSE(chain.running());
    EXPECT_EQ(calls, "");
}

TEST_F(TweenTest, StopsAllOfOneTarget) {
    const Ref<DisplayObject> other = make<DisplayObject>();
    Tween::to(panel, 0.1).x(10).done(say('p'));
    // The sequence is stopped as a whole for its second step, although the step that would run
    // first has no target.
    Tween::sequence({Tween::call(0.1, say('s')), Tween::to(panel, 0.1).x(10)});
    Tween::to(other, 0.1).x(10).done(say('o'));
    Tween::stopAll(panel);
    pass(0.5);
    EXPECT_EQ(panel->x(), 0);
    EXPECT_EQ(calls, "o");
}

TEST_F(TweenTest, CompleteAllEndsEverythingOnceAndStartsNothing) {
    Tween stopped = Tween::call(3, say('!'));
    Tween::to(panel, 1).alpha(0.5).yoyo(-1).done(say('y')); // comes to rest where it started
    // Runs while completeAll is at work: what it stops must not be completed, what it makes must
    // not start, and the nested completeAll must not call anybody twice.
    Tween::to(panel, 1).x(10).done([&] {
        calls += 'x';
        stopped.stop();
        Tween::to(panel, 1).x(99).done(say('!'));
        Tween::call(0, say('!'));
        Tween::completeAll();
    });
    Tween::to(panel, 1).x(20).delay(2).started(say('!')).done(say('l')); // the last one counts
    Tween chain = Tween::sequence({Tween::to(panel, 1).y(10).done(say('1')), Tween::call(1, say('2'))});
    chain.done([&] {
        calls += 'd';
        // Without effect here; otherwise completing would bring the chain back to life and not
        // come to an end.
        chain.restart();
    });
    pass(0.5);
    Tween::completeAll();
    EXPECT_EQ(calls, "yx12dl");
    // Both tweens of x jump to their ends, and "l" comes after "x", so 20 stays.
    EXPECT_EQ(panel->position(), (Point{20, 10}));
    EXPECT_EQ(panel->alpha(), 1);
    EXPECT_FALSE(Tween::anyRunning());
    pass(5);
    EXPECT_EQ(calls, "yx12dl");
    Tween::call(0, say('n')); // from now on new ones start again
    pass(0.1);
    EXPECT_EQ(calls, "yx12dln");
}

TEST_F(TweenTest, CompletesInsideAFrame) {
    Tween::call(0.1, [] { Tween::completeAll(); });
    Tween::to(panel, 1).x(10).done(say('x'));
    Tween late = Tween::to(panel, 1).y(10).delay(9).done(say('y'));
    // Takes effect at once, without a frame and in spite of the delay, so "y" comes before "x".
    late.complete();
    EXPECT_EQ(panel->y(), 10);
    pass(0.1);
    EXPECT_EQ(panel->x(), 10);
    EXPECT_EQ(calls, "yx");
}

TEST_F(TweenTest, LeavesNothingBehind) {
    struct Counted : Object {
        explicit Counted(int& alive) : alive(alive) { ++alive; }
        ~Counted() override { --alive; }
        int& alive;
    };
    int alive = 0;
    for (int i = 0; i < 1000; ++i) {
        const Ref<Counted> held = make<Counted>(alive);
        Tween::to(panel, 0.1).x(i).done([held] {});
        Tween::call(0.05, [held] {});
        // One frame. A call lives for two, and the tween of x loses its property to that of the
        // next round, so only a few of the thousand objects may be held at a time.
        pass(0.1 / 3);
    }
    EXPECT_LT(alive, 10);
    pass(1);
    EXPECT_EQ(alive, 0);
}
