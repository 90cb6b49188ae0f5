#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

// An area that shows a tooltip, or whatever its owner likes, while a finger holds it. It is as large as its children
// and what its owner draws on it.
class TipArea : public StyledSprite, public ILongPressTip {
public:
    explicit TipArea(DisplayObject* content = nullptr);

    std::string tip;
    Callback<void()> overCallBack; // a long press begins; when it is set, no tooltip shows
    Callback<void()> outCallBack;  // the finger has let go, also after a short tap

    void showLongPressTip() override;
    void hideLongPressTip() override;
};
