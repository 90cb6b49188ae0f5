#include "runtime/time/Timer.h"

#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"

#include <limits>
#include <map>

namespace {

// All running timers by the time that they are due; those of the same time in the order in which they were started.
// Never destroyed, since timers may live as long as the process.
std::multimap<double, Timer*>& waiting() {
    static auto& timers = *new std::multimap<double, Timer*>;
    return timers;
}

auto find(double due, const Timer* timer) {
    auto [at, end] = waiting().equal_range(due);
    while (at != end && at->second != timer)
        ++at;
    return at == end ? waiting().end() : at;
}

} // namespace

Timer::Timer(double milliseconds, int count, Callback<void()> tick)
    : interval_(milliseconds), count_(count), tick_(std::move(tick)) {}

Timer::~Timer() {
    stop();
}

void Timer::start() {
    stop();
    ticks_ = 0;
    due_ = Clock::milliseconds() + std::max(interval_, 0.0);
    waiting().emplace(due_, this);
}

void Timer::stop() {
    if (running())
        waiting().erase(find(due_, this));
    due_ = -1;
}

void Timer::tick() {
    const double planned = due_;
    waiting().erase(find(due_, this));
    due_ = -1;
    if (!tick_)
        return; // nobody is left to be called
    ++ticks_;
    if (count_ <= 0 || ticks_ < count_) {
        // In step with the interval, but without catching up on what was missed.
        const double interval = std::max(interval_, 1.0);
        due_ = Clock::reached(planned + interval) ? Clock::milliseconds() + interval : planned + interval;
        waiting().emplace(due_, this);
    }
    const Callback<void()> call = tick_; // the timer may be destroyed by it
    Loop::guard(call);
}

void Timer::runDue() {
    std::vector<std::pair<double, Timer*>> due;
    for (const auto& timer : waiting()) {
        if (!Clock::reached(timer.first))
            break;
        due.push_back(timer);
    }
    for (const auto& [time, timer] : due)
        if (find(time, timer) != waiting().end()) // neither stopped nor destroyed by an earlier one
            timer->tick();
}

double Timer::nextDue() {
    return waiting().empty() ? std::numeric_limits<double>::infinity() : waiting().begin()->first;
}
