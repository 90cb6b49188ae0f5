#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "core/ui/img/SkinBitmap.h"

#include <string>

// An interface picture that is tapped, and that explains itself while it is held.
class IconButton : public StyledSprite, public IClickable, public ILongPressTip {
public:
    explicit IconButton(const std::string& skin = "", const Callback<void(int id)>& clicked = {});

    void setId(int id) { id_ = id; } // -1 until it is set
    std::string tip();
    void setTip(const std::string& text) { tip_ = text; }
    void setTipFun(const Callback<std::string()>& text) { tipFun_ = text; } // each long press asks for the text anew

    void onClick() override { callBackFun_(id_); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    int id_ = -1;
    std::string tip_;
    Callback<void(int)> callBackFun_;
    Callback<std::string()> tipFun_;
};
