#pragma once
#include "game/features/blackhouse/BlackHouseCardBase.h"

#include <map>

class Button;
class DigitNumber;
struct BlackHouseCardRecord;
struct BlackHouseEventRecord;

// Tells what the player finds on a square, how a run begins, or how it ends. Some cards want a throw of the dice first.
class BlackHouseRoadCard : public BlackHouseCardBase, public IClickable {
public:
    BlackHouseRoadCard();

    void setData(const BlackHouseEventRecord& card);
    void show();                                                 // the card grows out of the middle of the screen
    void showResult(int total, const BlackHouseCardRecord& won); // the points of the throw, and what they have brought
    void onFinish();                                             // the player may close the card from now on
    Point
    getBuffPoint(const BlackHouseCardRecord& won) const; // the place of its line on the card, as a point of the stage
    void clear() override;
    void onClick() override;

private:
    void addOutcomes(const BlackHouseEventRecord& card);
    void flash(BaseTextField& outcome, int step);

    const Ref<Button> closeBtn_;
    const Ref<Button> diceBtn_;
    const Ref<DigitNumber> total_;
    const Ref<StyledSprite> buffArea_ = make<StyledSprite>();
    std::map<int, Ref<BaseTextField>> outcomes_; // by the ids of what they bring
    int kind_ = 0;                               // CARD_ITEM ...
};
