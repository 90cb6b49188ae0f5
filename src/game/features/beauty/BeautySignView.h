#pragma once
#include "game/features/beauty/BeautyClaimViewBase.h"

// A visit to a beauty who comes along after a number of days with visits.
class BeautySignView : public BeautyClaimViewBase {
public:
    BeautySignView(int type, const std::string& name); // the name begins those of the texts and styles

    void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) override;

private:
    void signIn();

    const Ref<BaseTextField> days_;
    const Ref<Button> button_;
};
