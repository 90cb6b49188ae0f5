#pragma once
#include "core/ui/core/WindowPanel.h"

#include <vector>

class ChargeRewardPages;
class DigitNumber;
class Effect;
class SkinBitmap;
struct ChargeRewardTier;

// One tier: what it takes, what it brings, and how far the player is.
class ChargeRewardWindow : public WindowPanel {
public:
    enum State { CLAIMABLE = 1, CLAIMED = 2, NOT_REACHED = 3 };

    ChargeRewardWindow();

    void refreshView(const ChargeRewardTier& tier, int pageCount, State state);
    void setMyCharge(int total);
    void resetView();
    void play(); // what moves in it
    void stop();

    Callback<void()> claimCallBack;
    Callback<void()> chargeCallBack;        // the player wants to pay
    Callback<void(int pages)> stepCallBack; // to the tiers before (-1) and after (1) this one

private:
    void addArrow(const std::string& styleName, double rotation);
    void addChargeButton();

    const Ref<DigitNumber> need_;
    const Ref<SkinBitmap> yuan_; // the unit behind it
    const Ref<BaseTextField> myChargeTF_, describeTF_, pageTF_;
    const Ref<Button> lingquBtn_;
    const Ref<ChargeRewardPages> pages_;
    std::vector<Ref<Effect>> effects_;
};
