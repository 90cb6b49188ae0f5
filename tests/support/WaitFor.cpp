/*
 * Tests the condition before anything else, so one that already holds returns at once; otherwise
 * network, due timers and piecework take turns between tests.
 */
#include "tests/support/WaitFor.h"

#include "runtime/app/Piecework.h"
#include "runtime/net/Network.h"
#include "runtime/time/Timer.h"

#include <chrono>

bool waitFor(const std::function<bool()>& condition) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(60);
    while (!condition()) {
        if (std::chrono::steady_clock::now() > end)
            return false;
        Network::wait(1);
        Timer::runDue();
        Piecework::doPiece();
    }
    return true;
}
