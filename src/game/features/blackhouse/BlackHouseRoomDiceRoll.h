#pragma once
#include "game/features/blackhouse/BlackHouseDiceRoll.h"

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
    void askForThrow();

    const Ref<Button> button_;
    int throws_ = 0; // that the player could make so far; each is asked for once
};
