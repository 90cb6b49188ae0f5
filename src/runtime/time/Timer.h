#pragma once
#include "runtime/base/Callback.h"

// Calls back after a time, once or again and again, until it is stopped or destroyed.
//
//   Timer retry_{10'000, 0, {this, &SocketConnection::tryNextPort}};
//   retry_.start();
class Timer {
public:
    // `count` 0 repeats without end.
    Timer(double milliseconds, int count, Callback<void()> tick);
    ~Timer();
    Timer(const Timer&) = delete;
    Timer& operator=(const Timer&) = delete;

    void start(); // from the full interval again, also when it runs
    void stop();
    bool running() const { return due_ >= 0; }
    int ticks() const { return ticks_; }                                // since the last start
    void setInterval(double milliseconds) { interval_ = milliseconds; } // from the next tick on

    // For the loop: calls every timer whose time has come, the earliest first, and tells when the next one is due
    // (milliseconds of the clock; infinity without any).
    static void runDue();
    static double nextDue();

private:
    void tick();

    double interval_;
    int count_;
    Callback<void()> tick_;
    double due_ = -1;
    int ticks_ = 0;
};
