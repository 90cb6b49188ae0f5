#pragma once
#include "core/ui/core/WindowView.h"

class KitsView;

// All bonus bags that the player has had. Whatever the server says of one leads him back to the newest.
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
