#pragma once
#include "game/features/blackhouse/BlackHouseCardBase.h"

#include <map>

class Button;
class DigitNumber;
struct BlackHouseCardRecord;
struct BlackHouseEventRecord;

// What the player finds on a square, how a run begins, or how it ends. Some cards ask for a throw of the dice first.
class BlackHouseRoadCard : public BlackHouseCardBase, public IClickable {
public:
    BlackHouseRoadCard();

    void setData(const BlackHouseEventRecord& card);
    void show();                                                 // grows out of the window's middle
    void showResult(int total, const BlackHouseCardRecord& won); // of the throw
    void onFinish();                                             // the player may close it from now on
    Point getBuffPoint(const BlackHouseCardRecord& won) const;   // where it stands on the card, on the stage
    void clear() override;
    void onClick() override;

private:
    void addOutcomes(const BlackHouseEventRecord& card);
    void flash(BaseTextField& outcome, int step);

    const Ref<Button> closeBtn_;
    const Ref<Button> diceBtn_;
    const Ref<DigitNumber> total_;
    const Ref<StyledSprite> buffArea_ = make<StyledSprite>();
    std::map<int, Ref<BaseTextField>> outcomes_;
    int kind_ = 0; // CARD_ITEM ...
};
