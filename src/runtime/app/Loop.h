#pragma once
#include "runtime/base/Callback.h"
#include "runtime/base/Signal.h"

#include <exception>

// The one loop of the one thread. It waits once for everything: input, the network, timers and the next frame. Each
// turn runs in this order: input, network, timers, then, 30 times a second, tweens, frame listeners and the painting.
// After a stall it continues from now: missed frames are left out.
class Loop {
public:
    static constexpr double FRAME = 1000.0 / 30;

    // Called with every frame, before it is painted.
    static Signal<>& frame();
    // For a window: called with every turn, before anything else, and at the end of every frame.
    static Signal<>& input();
    static Signal<>& painting();
    // Moves the tweens and paints without waiting for the next frame, though not more than 60 times a second: what a
    // finger drags keeps up with it, and what it has set in motion goes on as smoothly.
    static void redraw();

    // Until `quit`.
    static void run();
    static void quit();

    // One turn; waits for at most so long when nothing happens.
    static void turn(double mostMilliseconds = FRAME);

    // For tests and walks, with the clock held: lets so much time pass, frame by frame, without waiting for it. Answers
    // of the network that are under way are given a moment of real time.
    static void advance(double milliseconds);
    // The same until the condition holds; false when so much time of the held clock has passed first. A server on this
    // machine has a moment with every frame to say something of its own.
    static bool advanceUntil(const Callback<bool()>& condition, double mostMilliseconds);
    // Whether such a server may be a program of its own. When all servers live in this loop, there is no need to wait.
    static inline bool hearsOthers = true;

    // Calls a function in the next turn, after what runs now has ended.
    static void later(Callback<void()> callback);

    // Every error that nobody has caught comes here, and the loop goes on. Without a handler it is logged.
    static void setErrorHandler(Callback<void(const std::exception&)> handler);
    // Runs a function and gives the handler what it throws. The loop calls everything through this.
    static void guard(const Callback<void()>& function);
    // Reports a signal so that an error in one listener does not keep the others from hearing of it.
    static void report(Signal<>& signal);
};
