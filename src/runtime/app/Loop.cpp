/*
 * The loop works in turns on one thread: input and postponed functions, a wait in the network
 * until a frame, timer or redraw is due, then timers, tweens, frame listeners and painting, and
 * last a piece of longer work. While run waits for real time to pass, advanceUntil moves a held
 * clock itself, in small steps, through much the same stages. Listeners and postponed functions
 * run under guard, so an exception ends in handle and the turn goes on. The state has no lock, so
 * it belongs to that one thread.
 */
#include "runtime/app/Loop.h"

#include "runtime/app/Piecework.h"
#include "runtime/base/Log.h"
#include "runtime/net/Network.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "runtime/time/Tween.h"

#include <chrono>
#include <cmath>
#include <stdexcept>

namespace {

bool quitting = false;
std::vector<Callback<void()>> postponed;
double lastFrame = 0; // frames are numbered from the start of the clock
bool redrawing = false;
double lastPainting = 0;
Callback<void(const std::exception&)> errorHandler;

void handle(const std::exception& error) {
    if (!errorHandler)
        return Log::error(error.what());
    try {
        errorHandler(error);
    } catch (const std::exception& second) {
        Log::error(std::string(error.what()) + "; the error handler failed too: " + second.what());
    }
}

double frameNumber() {
    return std::floor((Clock::milliseconds() + Clock::HAIR) / Loop::FRAME);
}

double nextFrame() {
    return (frameNumber() + 1) * Loop::FRAME;
}

double nextRedraw() {
    // Half a frame, about 16.7 ms, after the last painting; infinity takes it out of the minimum
    // in turn when nobody has asked.
    return redrawing ? lastPainting + Loop::FRAME / 2 : std::numeric_limits<double>::infinity();
}

void paint() {
    lastPainting = Clock::milliseconds();
    Loop::report(Loop::painting());
}

void serveInput() {
    Loop::report(Loop::input());
    // The list is emptied before its functions run, so one that calls later again is served in the
    // next turn and does not change the list being walked.
    for (const Callback<void()>& function : std::exchange(postponed, {}))
        Loop::guard(function);
}

void runTimersAndFrame() {
    Timer::runDue();
    // Any change of number counts as one frame: if the last was 3 and the clock now stands at 250
    // ms, in frame 7, listeners hear one report, not four.
    const bool isFrame = frameNumber() != lastFrame;
    if (!isFrame && !Clock::reached(nextRedraw()))
        return;
    lastFrame = frameNumber();
    redrawing = false; // what moves now may ask for the next time
    Tween::runFrame();
    if (isFrame)
        Loop::report(Loop::frame());
    paint();
}

double realMilliseconds() {
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// Serves the network while time stands still. As long as something is under way, it gets `patience` of real time.
void serveNetwork(double patience) {
    Network::wait(0);
    for (const double end = realMilliseconds() + patience; Network::busy() && realMilliseconds() < end;)
        Network::wait(end - realMilliseconds());
}

} // namespace

Signal<>& Loop::frame() {
    static auto& signal = *new Signal<>;
    return signal;
}

Signal<>& Loop::input() {
    static auto& signal = *new Signal<>;
    return signal;
}

Signal<>& Loop::painting() {
    static auto& signal = *new Signal<>;
    return signal;
}

void Loop::redraw() {
    redrawing = true;
}

void Loop::run() {
    while (!quitting)
        turn();
    quitting = false;
}

void Loop::quit() {
    quitting = true;
}

void Loop::turn(double mostMilliseconds) {
    serveInput();
    // Measured after input, which may have set new timers. An overdue time comes out negative and
    // is clamped to 0 below.
    const double next = std::min({nextFrame(), Timer::nextDue(), nextRedraw()}) - Clock::milliseconds();
    const bool isIdle = postponed.empty() && !Piecework::busy();
    Network::wait(isIdle ? std::clamp(next, 0.0, mostMilliseconds) : 0);
    runTimersAndFrame();
    Piecework::doPiece();
}

void Loop::advance(double milliseconds) {
    advanceUntil(nullptr, milliseconds);
}

bool Loop::advanceUntil(const Callback<bool()>& condition, double mostMilliseconds) {
    assert(Clock::isHeld());
    lastFrame = frameNumber(); // the first frame is the next one, however the clock came here
    const double end = Clock::milliseconds() + mostMilliseconds;
    while (true) {
        serveInput();
        serveNetwork(2);
        if (condition())
            return true;
        if (Clock::reached(end))
            return false;
        if (condition)
            Network::wait(hearsOthers ? 1 : 0);
        const double now = Clock::milliseconds();
        // At least 1 ms passes unless the end or the next frame is nearer, so a timer that keeps
        // falling due cannot hold the clock still.
        Clock::advance(std::min({end, nextFrame(), std::max(Timer::nextDue(), now + 1)}) - now);
        Piecework::doFor(Clock::milliseconds() - now);
        runTimersAndFrame();
    }
}

void Loop::later(Callback<void()> callback) {
    postponed.push_back(std::move(callback));
}

void Loop::setErrorHandler(Callback<void(const std::exception&)> handler) {
    errorHandler = std::move(handler);
}

void Loop::guard(const Callback<void()>& function) {
    try {
        function();
    } catch (const std::exception& error) {
        handle(error);
    } catch (...) {
        handle(std::runtime_error("an error of no known kind"));
    }
}

void Loop::report(Signal<>& signal) {
    signal.each([](const Callback<void()>& listener) { guard(listener); });
}
