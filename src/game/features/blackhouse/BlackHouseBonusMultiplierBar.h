#pragma once
#include "core/ui/core/PromptPopup.h"

#include <string>
#include <vector>

class BaseTextField;
class BlackHouseMultiplierButton;

// The reward of a run: as it is, or, for those who may, two or three times of it.
class BlackHouseBonusMultiplierBar : public PromptPopup {
public:
    BlackHouseBonusMultiplierBar();

    Callback<void(int times)> callBack; // once, and the bar is gone

    void show() override;
    void setResultText(const std::string& html); // what there is to win

private:
    void choose(int times);
    void take(int times);

    const Ref<BaseTextField> result_;
    std::vector<Ref<BlackHouseMultiplierButton>> buttons_;
};
