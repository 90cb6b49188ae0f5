#pragma once
#include "demo/server/DemoFeature.h"

// How often the player can still do what a day allows, by DailyCounterTypes. His day never ends.
class DailyCountersFeature : public DemoFeature {
public:
    static constexpr int OF_EACH = 10; // a day

    using DemoFeature::DemoFeature;

    int& left(int counter) const;
    void count(int counter, int by = -1); // tells the client, too

    void enter() override;
};
