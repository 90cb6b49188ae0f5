#pragma once
#include "game/frame/NotBuilt.h"

// Hunts as many times as the player has chosen, a part of them with each request, and says at the end what it cost.
class EudemonQuickHunt {
public:
    void start(int /*times*/, int /*most in one request*/) { notBuilt("EudemonQuickHunt::start"); }
    void onResult(bool /*goesOn*/, int /*coins*/, int /*times*/) { notBuilt("EudemonQuickHunt::onResult"); }
    void clear() {}
};
