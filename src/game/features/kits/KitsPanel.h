#pragma once
#include "core/ui/core/WindowView.h"

class KitsView;

// The window of all bonus bags that the player has been given. News of any of them turns it to the newest one.
class KitsPanel : public WindowView {
public:
    KitsPanel();

    void showNewest();
    void setAwardBtnState(int status); // until another bag is looked at

    void clear() override;

private:
    void onShow() override;

    const Ref<KitsView> window_;
};
