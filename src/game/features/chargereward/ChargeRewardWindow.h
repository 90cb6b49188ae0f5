#pragma once
#include "core/ui/core/WindowPanel.h"

#include <vector>

class ChargeRewardPages;
class DigitNumber;
class Effect;
class SkinBitmap;
struct ChargeRewardTier;

// One tier: how much the player has to pay in all, the items for it, and the sum of all payments so far.
class ChargeRewardWindow : public WindowPanel {
public:
    enum State { CLAIMABLE = 1, CLAIMED = 2, NOT_REACHED = 3 };

    ChargeRewardWindow();

    void refreshView(const ChargeRewardTier& tier, int pageCount, State state);
    void setMyCharge(int total);
    void awaitItems(); // the server is asked for the tier that the player swipes to
    void play();       // the arrows, and the light on the button that leads to paying
    void stop();

    Callback<void()> claimCallBack;
    Callback<void()> chargeCallBack;        // the player wants to pay
    Callback<void(int pages)> stepCallBack; // the player swipes to the tier before (-1) or after (1) this one

private:
    void addArrow(const std::string& styleName, double rotation);
    void addChargeButton();

    const Ref<DigitNumber> need_;
    const Ref<SkinBitmap> yuan_; // the unit behind the number
    const Ref<BaseTextField> myChargeTF_, describeTF_, pageTF_;
    const Ref<Button> lingquBtn_;
    const Ref<ChargeRewardPages> pages_;
    std::vector<Ref<Effect>> effects_;
};
