#pragma once
#include "core/ui/core/WindowView.h"

class KitsView;

// The window of all bonus bags that the player has been given. When the server tells of any bag, the window
// goes back to the newest.
class KitsPanel : public WindowView {
public:
    KitsPanel();

    void showNewest();
    void setAwardBtnState(int status); // KitsStatus; holds until the player chooses another bag

private:
    void onShow() override;

    const Ref<KitsView> window_;
};
