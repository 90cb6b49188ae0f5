#pragma once
#include "core/ui/core/PromptPopup.h"

class BaseTextField;
class CheckBox;

// What a coin rune costs and gives, and the buttons that use one or several.
class CoinRuneDialog : public PromptPopup {
public:
    CoinRuneDialog();

    // Taps on the buttons.
    Callback<void()> used;
    Callback<void()> batchUsed;

    void setTimes(int left, int total, int batch);
    void setCostAndGain(int cost, int gain);
    void setUseRights(bool batchAllowed, bool autoAllowed);
    bool autoUseTicked() const;
    void untickAutoUse();

private:
    const Ref<BaseTextField> times_;
    const Ref<BaseTextField> cost_;
    const Ref<BaseTextField> gain_;
    const Ref<CheckBox> autoUse_;
    const Ref<Button> use_;
    const Ref<Button> useBatch_;
};
