#pragma once
#include "core/ui/core/WindowView.h"

class ChargeRewardWindow;

// The tiers of the charge rewards, one at a time. Those that the server has not told of yet are asked for when the
// player comes to them.
class ChargeRewardPanel : public WindowView {
public:
    ChargeRewardPanel();

    void onTierInfo(int page); // the server has told of it

    void clear() override;

private:
    void onShow() override;
    void onClose() override;
    void step(int pages);
    void showTier(int page);
    void showCharge();
    void claim();

    const Ref<ChargeRewardWindow> window_;
    int curPage_ = 0;   // to which the player has come
    int shownPage_ = 0; // still another one while the server is asked
};
