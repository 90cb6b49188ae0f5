#pragma once
#include "core/ui/core/WindowView.h"

class AssistRolePopup;

// Chooses who assists in the battle that cultivates a general, and where he stands. No button opens it yet: the player
// chooses on the assist page of the role window.
class AssistRoleSelectPanel : public WindowView {
public:
    AssistRoleSelectPanel();

private:
    void onShow() override;
    void onWindowClick(int /*type*/) {} // one of AssistRoleClickTypes; the battle begins on the assist page

    const Ref<AssistRolePopup> window_;
};
