#pragma once
#include "core/ui/core/WindowPanel.h"

class InputBox;

// What a new guild shall be called, what it costs, and what is asked of its founder.
class GuildCreateWindow : public WindowPanel {
public:
    GuildCreateWindow();

    Callback<void(const std::string& name)> confirmCallBack; // as it was typed; it may be empty

private:
    const Ref<InputBox> nameText_;
};
