#pragma once
#include "game/features/beauty/BeautyClaimViewBase.h"

// A visit to a beauty who comes along after a number of days with visits.
class BeautySignView : public BeautyClaimViewBase {
public:
    // The name begins those of the texts and styles, and the title is a picture.
    BeautySignView(int type, const std::string& name, const std::string& title);

    void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) override;

private:
    void signIn();

    const Ref<BaseTextField> days_;
    const Ref<Button> button_;
};
