#pragma once
#include "core/ui/core/PromptPopup.h"
#include "game/widgets/PriceQuestion.h"

#include <string>
#include <vector>

class BaseTextField;
class BlackHouseMultiplierButton;

// The reward of a run. Everybody can take it once; who has the right to it pays for two or three times as much.
class BlackHouseBonusMultiplierBar : public PromptPopup {
public:
    BlackHouseBonusMultiplierBar();

    Callback<void(int times)> callBack; // the player has taken it 1 to 3 times, and the bar has gone

    void show() override;
    void setResultText(const std::string& html); // what there is to win

private:
    void choose(int times);
    Offer moreChests(int times);
    void take(int times);

    const Ref<BaseTextField> result_;
    std::vector<Ref<BlackHouseMultiplierButton>> buttons_;
};
