#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class Button;
class EmotePickerItem;

// All faces of the chat to choose from.
class ChatEmotePicker : public Sprite, public IMouseBlocker {
public:
    explicit ChatEmotePicker(const Callback<void(const std::string& code)>& chosen);

    void addButton(Sprite& container, const std::string& styleName); // shows and hides them above itself

    void hide();

private:
    void toggle(const Button& button);
    void fill(); // once there are faces

    const Callback<void(const std::string&)> chosen_;
    std::vector<Ref<EmotePickerItem>> emotes_;
};
