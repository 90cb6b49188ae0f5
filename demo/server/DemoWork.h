#pragma once
#include <ctime>

// Counts how long the stand-in server keeps a core busy while it hears its clients, as long as it lives. A walk has
// both in one process, and wants to know what the client takes.
class DemoWork {
public:
    DemoWork() = default;
    ~DemoWork() { milliseconds += now() - begin_; }
    DemoWork(const DemoWork&) = delete;
    DemoWork& operator=(const DemoWork&) = delete;

    static inline double milliseconds = 0; // so far

    static double now() { // of this thread's work
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
    }

private:
    const double begin_ = now();
};
