#pragma once
#include "core/ui/core/WindowPanel.h"

class InputBox;

// Asks for the name of a new guild, and tells what it costs and what its founder needs.
class GuildCreateWindow : public WindowPanel {
public:
    GuildCreateWindow();

    Callback<void(const std::string& name)> confirmCallBack; // as it was typed; it may be empty

private:
    const Ref<InputBox> nameText_;
};
