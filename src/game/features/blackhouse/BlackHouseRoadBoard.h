#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/time/Tween.h"

#include <vector>

class BaseTextField;
class DigitNumber;
class HeroAvatar;
class SkinBitmap;
struct BlackHouseRoadRecord;

// The floor of the house: a round of twenty squares, and the player who walks on it.
class BlackHouseRoadBoard : public StyledSprite {
public:
    BlackHouseRoadBoard();

    Callback<void(int step)> callBack; // CALLBACK_ROAD: he has arrived

    void initRoad(const BlackHouseRoadRecord& road);
    // Once around when he stands there already. False when there is no such square: nobody walks, and `callBack` does
    // not come.
    bool startWalk(int steps, int target);
    void standAt(int square);                 // at once, without `callBack`
    void setGridState(int square, int state); // ROAD_CLOSE ...
    void clear();                             // nothing and nobody

private:
    void removeRoad();
    void stopWalk();
    void placeHero();
    void step();
    void showSteps();
    void floatText(int square);
    bool has(int square) const { return square >= 0 && square < int(squares_.size()); }

    const Ref<Sprite> road_ = make<Sprite>();
    const Ref<HeroAvatar> hero_;
    const Ref<DigitNumber> stepNumber_;    // how many closed squares he may still open
    const Ref<BaseTextField> knownText_;   // floats over those that are open
    std::vector<Ref<SkinBitmap>> squares_; // all twenty, or none
    std::vector<int> states_;
    std::vector<int> way_; // that he still has to go
    int current_ = 0;
    int steps_ = 0;
    Tween next_;
};
