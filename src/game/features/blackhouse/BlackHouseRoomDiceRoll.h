#pragma once
#include "game/features/blackhouse/BlackHouseDiceRoll.h"
#include "runtime/time/Timer.h"

class Button;

// The white dice that say how far the player goes, and the button that asks for them: BLACKHOUSE_ROOMDICE.
class BlackHouseRoomDiceRoll : public BlackHouseDiceRoll {
public:
    BlackHouseRoomDiceRoll();

    void init(); // the player may throw
    // False when no such dice can be thrown: nothing happens then, and `callBack` does not come.
    bool play(int total, int dice);
    void clear() override; // takes the button away, too

private:
    const Ref<Button> button_;
    Timer pause_{1'000, 1, {}}; // between two taps
};
