#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/LoadImage.h"
#include "runtime/display/Sprite.h"

// A role to choose: in colour when it is chosen, or held down; else in black and white.
class CreateRoleBodyOption : public Sprite, public IClickable, public ILongPressTip, public IDragScrollSurface {
public:
    explicit CreateRoleBodyOption(int id);

    const int id; // of the role's figure
    void setChosen(bool chosen);

    Callback<void(CreateRoleBodyOption&)> clickCallBack;

    void onClick() override { clickCallBack(*this); }
    void showLongPressTip() override { showColour(true); }
    void hideLongPressTip() override { showColour(chosen_); }

private:
    void showColour(bool colour);

    const Ref<LoadImage> picture_ = make<LoadImage>();
    bool chosen_ = false;
};
