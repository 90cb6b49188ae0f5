#pragma once
#include "game/features/beauty/BeautyClaimViewBase.h"

// She wants to be visited on a number of days.
class BeautySignView : public BeautyClaimViewBase {
public:
    BeautySignView(int type, const std::string& name); // of the texts and styles

    void setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) override;

private:
    void signIn();

    const Ref<BaseTextField> days_;
    const Ref<Button> button_;
};
