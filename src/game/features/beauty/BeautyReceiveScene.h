#pragma once
#include "core/ui/core/SceneBackground.h"

#include <array>

class BeautyClaimViewBase;
class BeautyConditionCard;

// Where beauties are won: a card for each of the four, with what wins her. A tap on one who can still be won leads to
// her, and the exit back to the cards.
class BeautyReceiveScene : public SceneBackground {
public:
    BeautyReceiveScene();

    Callback<void()> closeCallBack;

    void setData(); // as the controller knows them now; nothing as long as it does not know all four
    void showRechargeReceived();

    void show() override;
    void leave() override;

private:
    enum { RECHARGE = 1, SIGN_7, SIGN_25, PHONE, TYPES = PHONE }; // in the order of all lists

    Ref<BeautyClaimViewBase> makeClaimView(int type);
    void fillClaimView(int type);
    void openClaimView(int type);
    void closeClaimView();
    void addLine(bool below);

    const Ref<Sprite> cardLayer_ = make<Sprite>();
    std::array<Ref<BeautyConditionCard>, TYPES> cards_;
    std::array<Ref<BeautyClaimViewBase>, TYPES> claimViews_; // each from the first time that it is opened
    int openType_ = 0;                                       // 0: the cards show
};
