#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

// Shows a tooltip, or whatever its owner likes, while it is held. It has the size of what it holds or what its owner
// draws on it.
class TipArea : public StyledSprite, public ILongPressTip {
public:
    explicit TipArea(DisplayObject* content = nullptr);

    std::string tip;
    Callback<void()> overCallBack; // these two take the place of the tooltip
    Callback<void()> outCallBack;  // every release

    void showLongPressTip() override;
    void hideLongPressTip() override;
};
