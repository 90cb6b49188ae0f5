#pragma once
#include "demo/server/DemoFeature.h"

// A tailor mends fashions with silk, and nobody enchants them yet.
class FashionFeature : public DemoFeature {
public:
    explicit FashionFeature(DemoPlayer& owner);

    static constexpr int SILK = 2070;
    void open(int kind); // the player uses silk, or a stone that enchants

private:
    void CG_WEAR_DETAILS(ByteReader& body);
    void CG_USE_ADDWEAR(ByteReader& body);
    void offerStones(); // the shop for them opens
};
