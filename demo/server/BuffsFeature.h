#pragma once
#include "demo/server/DemoFeature.h"

// What does the player good for a while. He has some from the beginning.
class BuffsFeature : public DemoFeature {
public:
    using DemoFeature::DemoFeature;

    void add(int id); // 1 to 8
    void remove(int id);
    void enter() override;
};
