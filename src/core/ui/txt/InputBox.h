#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"
#include "runtime/base/Callback.h"

#include <string>

class BaseTextField;

// One line to type into, on a ground of its own. While the box is empty, a grey text says what belongs there.
//
//   name_ = make<InputBox>("guild_search", "guild_name_hint");
//   name_->enterCallBack = {this, &GuildListPanel::search};
//   add(name_);
//   ... name_->value() ...
class InputBox : public StyledSprite, public IClickable {
public:
    // The style says where it is, how large, and how the text looks; the key may be a text itself.
    explicit InputBox(const std::string& styleName, const std::string& placeholderKey = "",
                      const std::string& skin = "component_bg_inputbg");

    std::string value() const;              // what was typed, never the placeholder
    void setValue(const std::string& text); // does not call `changeCallBack`
    void append(const std::string& text);   // a face, for example; nothing when it is too long for what is left

    // These hold for what is typed and pasted.
    void setMaxChars(int count);
    void setRestrict(const std::string& allowed); // "0-9a-z", "^ " for all but blanks
    void setMasked(bool masked);                  // shows dots, for a password
    void clearOnFocus();                          // a tap on the box empties it
    void setFocus();                              // begins typing, as a tap does

    Callback<void(InputBox&)> changeCallBack; // something was typed
    Callback<void(InputBox&)> enterCallBack;  // the Enter key
    Callback<void(InputBox&)> leaveCallBack;  // the player goes on to something else

    void onClick() override { setFocus(); }

private:
    void showPlaceholder();

    const Ref<BaseTextField> field_;
    const Ref<BaseTextField> placeholder_;
};
