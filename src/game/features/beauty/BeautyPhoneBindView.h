#pragma once
#include "game/features/beauty/BeautyClaimViewBase.h"
#include "runtime/time/Timer.h"

class InputBox;

// A visit to the beauty who sends a letter to the player's phone. The player types the number in it.
class BeautyPhoneBindView : public BeautyClaimViewBase {
public:
    explicit BeautyPhoneBindView(int type);

    void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) override;

private:
    void verify();
    void enableButton(); // stays disabled when the phone is bound, and for a moment after each answer

    const Ref<BaseTextField> content_;
    const Ref<InputBox> code_;
    const Ref<Button> button_;
    Timer pause_{1'000, 1, {this, &BeautyPhoneBindView::enableButton}}; // between two answers
};
