#pragma once
#include "demo/server/DemoFeature.h"

// The features of the game open one by one, each at its level. Players begin with enough for all of them, unless the
// server wants beginners (DemoServer::firstLevel).
class RightsFeature : public DemoFeature {
public:
    explicit RightsFeature(DemoPlayer& owner) : DemoFeature(owner) { event("rise", &RightsFeature::rise); }

    void rise();                // by a level
    void learn(int experience); // which is good for a level now and then
    void enter() override;
};
