#pragma once
#include "core/ui/core/SceneBackground.h"

#include <array>

class BeautyClaimViewBase;
class BeautyConditionCard;

// The scene in which four beauties are won. Each has a card with her condition. A tap on a card begins a visit, and the
// exit leads from there back to the cards.
class BeautyReceiveScene : public SceneBackground {
public:
    BeautyReceiveScene();

    Callback<void()> closeCallBack;

    void setData(); // shows what the controller knows, as soon as that is all of the four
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
    std::array<Ref<BeautyClaimViewBase>, TYPES> claimViews_; // each is made when it is first opened
    int openType_ = 0;                                       // the visit that is shown; 0: the cards
};
