#pragma once
#include "core/ui/core/WindowView.h"

class TimeAwardPopup;

// What the next time reward holds, and the button that claims it.
class TimeAwardPanel : public WindowView {
public:
    TimeAwardPanel();

    void updateButton(); // the reward has come nearer

private:
    void onShow() override;

    const Ref<TimeAwardPopup> popup_;
};
