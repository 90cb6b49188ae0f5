#pragma once
#include "core/ui/core/StyledSprite.h"
#include "runtime/time/Tween.h"

#include <vector>

class BaseTextField;
class DigitNumber;
class HeroAvatar;
class SkinBitmap;
struct BlackHouseRoadRecord;

// The floor of the house: a round of twenty squares, and the figure of the player, which walks on them.
class BlackHouseRoadBoard : public StyledSprite {
public:
    BlackHouseRoadBoard();

    Callback<void(int step)> callBack; // CALLBACK_ROAD: the figure has arrived

    void initRoad(const BlackHouseRoadRecord& road);
    // Walks to the square, once around when the figure stands on it already. False when there is no such square: then
    // nothing happens, and `callBack` does not come.
    bool startWalk(int steps, int target);
    void standAt(int square);                 // puts the figure there at once; `callBack` does not come
    void setGridState(int square, int state); // ROAD_CLOSE ...
    void clear();                             // removes the squares and the figure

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
    const Ref<DigitNumber> stepNumber_;    // how many more closed squares the figure will cross
    const Ref<BaseTextField> knownText_;   // floats up from a square that is open already
    std::vector<Ref<SkinBitmap>> squares_; // all twenty, or none before the server has told of them
    std::vector<int> states_;
    std::vector<int> way_; // the squares that the figure still has to cross
    int current_ = 0;
    int steps_ = 0;
    Tween next_;
};
