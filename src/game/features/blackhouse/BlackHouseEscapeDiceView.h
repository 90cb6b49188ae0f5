#pragma once
#include "game/features/blackhouse/BlackHouseDiceView.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

class BaseTextField;

// An escape from a ghost. The points of the player's throws have to add up to a target before the rounds are over.
class BlackHouseEscapeDiceView : public BlackHouseDiceView {
public:
    explicit BlackHouseEscapeDiceView(const Ref<BlackHouseRoleInfoPanel>& role);

    void startBattle(const BlackHouseEscapeRecord& escape);
    void diceResult(int result, const BlackHouseEscapeRollRecord& thrown);

private:
    void callBack(int step) override;

    const Ref<DigitNumber> target_, totalNum_, rolledNum_;
    const Ref<BaseTextField> roundsLeft_;
    int total_ = 0; // the points so far, with the throw that is being played
};
