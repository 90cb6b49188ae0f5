#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/LoadImage.h"
#include "runtime/display/Sprite.h"

// A role that the player can choose. It has colours while it is chosen or a finger holds it, and is grey otherwise.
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
