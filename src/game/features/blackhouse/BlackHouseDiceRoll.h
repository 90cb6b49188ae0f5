#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/display/Bitmap.h"
#include "runtime/time/Tween.h"

#include <string>
#include <vector>

// Dice that tumble, and come to rest on faces which add up to what the server has thrown.
class BlackHouseDiceRoll : public StyledSprite {
public:
    Callback<void(int step)> callBack; // a moment after the last die has come to rest
    int callBackIndex = 0;             // what it is told: a step of BlackHouseConstants

    virtual void clear(); // no dice, and nothing follows any more

    // One face for each die, at random, as far as they can add up to the total.
    static std::vector<int> splitTotal(int total, int dice, int leastFace, int mostFace);

protected:
    struct Kind {
        std::string family; // of the pictures: the faces, and as many more from the first one on while a die tumbles
        int leastFace, mostFace;
        double rest; // seconds until `callBack`
    };
    explicit BlackHouseDiceRoll(const Kind& kind) : kind_(kind) {}

    bool isPossible(int total, int dice) const;
    void roll(int total, const std::vector<Point>& places); // one die comes to rest at each

private:
    struct Die {
        Ref<Bitmap> image;
        Point place;
    };
    void hop(const Die& die);
    void onLanded(const Die& die);
    void show(const Die& die, int picture) const;

    const Kind kind_;
    std::vector<Die> dice_;
    std::vector<int> faces_; // of those that still tumble
    int hops_ = 0;           // of all dice together
    Tween resting_;
};
