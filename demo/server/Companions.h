#pragma once
#include "demo/server/DemoFeature.h"

// The companions who have come along with the player, as other features see them.
class Companions : public DemoFeature {
public:
    using DemoFeature::DemoFeature;

    virtual int given(int property) const = 0; // to the hero, by all of them
};
