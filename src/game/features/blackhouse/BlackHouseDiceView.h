#pragma once
#include "game/frame/PendingRequest.h"
#include "runtime/display/Sprite.h"

#include <cstdint>

class BlackHouseBattleDiceRoll;
class BlackHouseRoleInfoPanel;
class Button;
class DigitNumber;
class LoadImage;

// The base of fights and escapes, where the player throws the black dice round by round. A button asks the server for
// each throw, the view plays the answer, and sends BLACKHOUSE_EXITBATTLE when either side has won.
class BlackHouseDiceView : public Sprite {
public:
    Callback<void(bool busy)> handler; // whether dice roll now

    virtual void clear(); // ends all animations at once; no step follows, and new values are shown

protected:
    // The notification is sent when the player wants to throw.
    BlackHouseDiceView(const Ref<BlackHouseRoleInfoPanel>& role, uint32_t notification);

    void start(); // a fight or escape begins, and the player may throw
    void startRound(int result);
    // These two play an animation, and then call `callBack` with the step.
    void roll(int total, int dice, int step);
    void fly(DigitNumber& number, Point from, Point to, int step);
    void setBusy(bool busy);
    void endRound(); // begins the next round, or ends the fight
    Point middleTo(const DisplayObject& opponent) const;

    virtual void callBack(int step) = 0; // the animation of this step of BlackHouseConstants has ended

    const Ref<BlackHouseRoleInfoPanel> roleInfoArea;
    const Ref<LoadImage> body; // the player's picture
    const Ref<Sprite> numbers = make<Sprite>();

private:
    const Ref<LoadImage> ground_;
    const Ref<Button> diceBtn_;
    const Ref<BlackHouseBattleDiceRoll> roll_;
    PendingRequest throw_;
    int result_ = 0;
    bool isBusy_ = false;
};
