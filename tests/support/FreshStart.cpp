#include "core/load/ResourceLoader.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/StageLayers.h"
#include "runtime/app/Loop.h"
#include "runtime/app/Piecework.h"
#include "runtime/net/Network.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "runtime/time/Tween.h"
#include "tests/support/WaitFor.h"

#include <gtest/gtest.h>

namespace {

// Whatever ran before it, a test finds the client as after a start: no views and controllers, nothing shown, nothing
// that moves or plays, and no file on its way or given up. So fixtures tidy up only what lies elsewhere.
struct FreshStart : testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo&) override {
        Clock::hold();
        EXPECT_TRUE(
            waitFor([] { return !Network::busy() && !Piecework::busy() && !Clock::reached(Timer::nextDue()); }));
        StageLayers::clear();
        NotificationBus::forget();
        Tween::completeAll();
        NotificationBus::forget(); // what moves since a tween has ended
        SoundManager::stopMusic(); // it waits between two songs
        ServerClock::stop();
        ServerClock::TIME_DELTA = 0;
        ResourceLoader::Instance().forgetFailures();
        Loop::setErrorHandler(nullptr);
        Clock::release();
    }
};

const bool IS_LISTENING = (testing::UnitTest::GetInstance()->listeners().Append(new FreshStart), true);

} // namespace
