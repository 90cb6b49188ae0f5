#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A sheet at the lower edge of the screen where the chair writes the guild's two notices: one for its members, and one
// for all other players.
class GuildNoticeEditor : public Sprite, public IMouseBlocker {
public:
    GuildNoticeEditor();

    void setInfo(const std::string& innerNotice, const std::string& outerNotice); // not while the sheet is shown
    void show();                                                                  // the sheet lies below all questions
    void hide();

    Callback<void(const std::string& innerNotice, const std::string& outerNotice)> setCallBack;

private:
    Ref<BaseTextField> addField(const char* style);

    const Ref<Sprite> sheet_ = make<Sprite>();
    const Ref<BaseTextField> inner_;
    const Ref<BaseTextField> outer_;
};
