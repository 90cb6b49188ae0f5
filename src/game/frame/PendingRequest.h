#pragma once
#include "runtime/time/Clock.h"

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
        beginAnother();
        return true;
    }
    void beginAnother() { // where several may be under way: each needs an answer of its own
        endsAt_ = (isUnderWay() ? endsAt_ : refusals_) + 1;
        askedAt_ = Clock::milliseconds();
    }
    void end() { --endsAt_; }
    bool isAnswered() const { return refusals_ >= endsAt_; }
    bool isUnderWay() const { return !isAnswered() && !Clock::reached(askedAt_ + PATIENCE); }

    // The server has refused something. It does not say what, so this counts as an answer everywhere.
    static void onRefusal() { ++refusals_; }

private:
    static constexpr double PATIENCE = 5'000; // milliseconds
    static inline int refusals_ = 0;

    double askedAt_ = 0;
    int endsAt_ = 0; // the count of refusals that ends it; each answer lowers it by one
};
