#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/display/Bitmap.h"
#include "runtime/time/Tween.h"

#include <string>
#include <vector>

// The picture of a die, and the place where it comes to rest.
struct BlackHouseDieImage : Bitmap {
    explicit BlackHouseDieImage(Point rest) : place(rest) { setPosition(rest); }
    const Point place;
};

// Dice that tumble, and come to rest on faces which add up to what the server has thrown.
class BlackHouseDiceRoll : public StyledSprite {
public:
    Callback<void(int step)> callBack; // a moment after the last die has come to rest
    int callBackIndex = 0;             // the step of BlackHouseConstants that `callBack` is told

    virtual void clear(); // takes all dice away; `callBack` does not come any more

    // One face for each die, at random, which add up to the total.
    static std::vector<int> splitTotal(int total, int dice, int leastFace, int mostFace);

protected:
    struct Kind {
        std::string family; // the name of all its pictures, before their numbers
        int leastFace, mostFace;
        double rest; // seconds until `callBack`
    };
    explicit BlackHouseDiceRoll(const Kind& kind) : kind_(kind) {}

    bool isPossible(int total, int dice) const;
    void roll(int total, const std::vector<Point>& places); // one die comes to rest at each

private:
    void hop(const Ref<BlackHouseDieImage>& die);
    void onLanded(const Ref<BlackHouseDieImage>& die);
    void show(BlackHouseDieImage& die, int picture) const;

    const Kind kind_;
    std::vector<Ref<BlackHouseDieImage>> dice_;
    std::vector<int> faces_; // of the dice that still tumble
    int hops_ = 0;           // of all dice together
    Tween resting_;
};
