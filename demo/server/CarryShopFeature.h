#pragma once
#include "demo/server/DemoFeature.h"

// A merchant who comes to the player, and sells the same in the markets. The id of goods is their place in the list.
class CarryShopFeature : public DemoFeature {
public:
    explicit CarryShopFeature(DemoPlayer& owner);

    void offer(); // the player has called him, or has come to a market

private:
    void CG_OPEN_CARRYSHOP(ByteReader&) { offer(); }
    void CG_BUY_GOODS(ByteReader& request);
};
