#pragma once
#include "runtime/display/Sprite.h"

#include <cstdint>

class BlackHouseBattleDiceRoll;
class BlackHouseRoleInfoPanel;
class Button;
class DigitNumber;
class LoadImage;

// Where the player throws the black dice against something, round by round. He asks for each throw; what comes of it is
// played here, and BLACKHOUSE_EXITBATTLE says that either side has won.
class BlackHouseDiceView : public Sprite {
public:
    Callback<void(bool busy)> handler; // dice roll, or do no more

    virtual void clear(); // nothing is played any more, and no step follows; new values show at once

protected:
    // The notification is the player's wish to throw.
    BlackHouseDiceView(const Ref<BlackHouseRoleInfoPanel>& role, uint32_t notification);

    void start(); // an opponent is there, and the player may throw
    void startRound(int result);
    // Each of these ends with `callBack`.
    void roll(int total, int dice, int step);
    void fly(DigitNumber& number, Point from, Point to, int step);
    void setBusy(bool busy);
    void endRound(); // by its result
    Point middleTo(const DisplayObject& opponent) const;

    virtual void callBack(int step) = 0; // what has been played, see BlackHouseConstants

    const Ref<BlackHouseRoleInfoPanel> roleInfoArea;
    const Ref<LoadImage> body; // the player
    const Ref<Sprite> numbers = make<Sprite>();

private:
    const Ref<LoadImage> ground_;
    const Ref<Button> diceBtn_;
    const Ref<BlackHouseBattleDiceRoll> roll_;
    int result_ = 0;
    bool isBusy_ = false;
};
