#pragma once
#include "core/ui/core/WindowView.h"

class TimeAwardPopup;

// What the next time reward holds, and the button that claims it.
class TimeAwardPanel : public WindowView {
public:
    TimeAwardPanel();

    void updateButton(); // a second has passed, or the reward can be claimed

private:
    void onShow() override;

    const Ref<TimeAwardPopup> popup_;
};
