#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <array>
#include <string>

class EmoteTextField;

// A dark strip with the last lines of the chat in small letters, the newest at the bottom. Players see there that they
// can talk, so it is there without lines as well.
class ChatPreviewStrip : public Sprite, public IClickable {
public:
    static constexpr int W = 385;
    static constexpr int H = 83;

    ChatPreviewStrip();

    void showLine(const std::string& line); // rich text
    void clear();

    Callback<void()> tapped;
    void onClick() override { tapped(); }

private:
    std::array<Ref<EmoteTextField>, 3> lines_; // the oldest first
};
