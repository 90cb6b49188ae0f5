#pragma once
#include "demo/server/DemoFeature.h"
#include "runtime/time/Timer.h"

// How often the player can still do what a day allows, by DailyCounterTypes. At midnight all of them begin anew, and
// each number of his whose name begins with "today's" is forgotten.
class DailyCountersFeature : public DemoFeature {
public:
    static constexpr int OF_EACH = 10; // a day

    using DemoFeature::DemoFeature;

    int& left(int counter) const;
    void count(int counter, int by = -1); // tells the client, too

    static int today(); // a number that grows from day to day

    void enter() override;

private:
    void lookAtClock();

    Timer midnight_{60'000, 0, {this, &DailyCountersFeature::lookAtClock}};
};
