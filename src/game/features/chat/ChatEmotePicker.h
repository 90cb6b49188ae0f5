#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class Button;
class EmotePickerItem;

// Shows all faces of the chat, of which the player can choose one.
class ChatEmotePicker : public Sprite, public IMouseBlocker {
public:
    explicit ChatEmotePicker(const Callback<void(const std::string& code)>& chosen);

    // Adds a button that shows and hides the faces, which stand above it.
    void addButton(Sprite& container, const std::string& styleName);

    void hide();

private:
    void toggle(const Button& button);
    void fill();

    const Callback<void(const std::string&)> chosen_;
    std::vector<Ref<EmotePickerItem>> emotes_;
};
