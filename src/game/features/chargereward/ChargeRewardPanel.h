#pragma once
#include "core/ui/core/WindowView.h"

class ChargeRewardWindow;

// The tiers of the charge rewards, one at a time. The server is asked for a tier when the player first comes to it.
class ChargeRewardPanel : public WindowView {
public:
    ChargeRewardPanel();

    void onTierInfo(int page); // the server has told of this tier

private:
    void onShow() override;
    void onClose() override;
    void step(int pages);
    void showTier(int page);
    void showCharge();
    void claim();

    const Ref<ChargeRewardWindow> window_;
    int curPage_ = 0;   // the tier to which the player has come
    int shownPage_ = 0; // the tier in the window: still the former one until the server answers
};
