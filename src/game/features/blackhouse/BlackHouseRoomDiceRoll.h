#pragma once
#include "game/features/blackhouse/BlackHouseDiceRoll.h"
#include "runtime/time/Timer.h"

class Button;

// The white die, which says how far the player goes, and the button that throws it, by BLACKHOUSE_ROOMDICE.
class BlackHouseRoomDiceRoll : public BlackHouseDiceRoll {
public:
    BlackHouseRoomDiceRoll();

    void init(); // the player may throw
    // False when so many dice cannot show this total: then nothing happens, and `callBack` does not come.
    bool play(int total, int dice);
    void clear() override; // also takes the button away

private:
    const Ref<Button> button_;
    Timer pause_{1'000, 1, {}}; // between two taps
};
