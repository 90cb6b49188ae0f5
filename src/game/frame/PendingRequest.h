#pragma once
#include "runtime/time/Clock.h"

#include <limits>

// A request that the client makes only once at a time. It is under way until its answer comes. The server may refuse it
// or pass over it, and neither has an answer of its own: after a refusal the client may ask again at once, and
// otherwise after some seconds.
//
//   if (talents_.begin())
//       FormationArrayMessages::CG_TALENT_LIST();
//
// Whoever hears the answer calls `end`.
class PendingRequest {
public:
    bool begin() { // whether to ask now, since it has not been under way
        if (isUnderWay())
            return false;
        askedAt_ = Clock::milliseconds();
        refusalsBefore_ = refusals_;
        return true;
    }
    void end() { askedAt_ = NEVER; }
    bool isUnderWay() const { return refusals_ == refusalsBefore_ && !Clock::reached(askedAt_ + PATIENCE); }

    // The server has refused something. It does not say what, so this ends all requests.
    static void onRefusal() { ++refusals_; }

private:
    static constexpr double PATIENCE = 5'000; // milliseconds
    static constexpr double NEVER = -std::numeric_limits<double>::infinity();
    static inline int refusals_ = 0;

    double askedAt_ = NEVER;
    int refusalsBefore_ = 0;
};
