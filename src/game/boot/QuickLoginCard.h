#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class SkinBitmap;

// One way into the game. The card says which way it is and who has played last, and a tap on it logs in.
class QuickLoginCard : public Sprite, public IClickable {
public:
    QuickLoginCard(const std::string& background, const std::string& introKey, const Callback<void()>& tap,
                   const std::string& styleName, const std::string& company = "");

    void setText(const std::string& html);
    void setTitleImage(const std::string& skin);
    void onClick() override { tap_(); }

private:
    void centre(DisplayObject& object) const;
    void showHtml(BaseTextField& field, const std::string& html, int size) const;

    const Callback<void()> tap_;
    const Ref<SkinBitmap> background_;
    const Ref<SkinBitmap> title_;
    const Ref<BaseTextField> intro_;
    const Ref<BaseTextField> info_;
};
