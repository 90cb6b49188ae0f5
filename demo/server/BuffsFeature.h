#pragma once
#include "demo/server/DemoFeature.h"

// What does the player good for a while. He has some from the beginning.
class BuffsFeature : public DemoFeature {
public:
    explicit BuffsFeature(DemoPlayer& owner) : DemoFeature(owner) {
        event("buff", &BuffsFeature::add);
        event("no-buff", &BuffsFeature::remove);
    }

    void add(int id); // 1 to 8
    void remove(int id);
    void enter() override;
};
