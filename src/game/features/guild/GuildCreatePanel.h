#pragma once
#include "core/ui/core/WindowView.h"

class GuildCreateWindow;

// Founds a guild in a window of its own. Where the list of guilds is open, GuildCreatePopup does the same above it.
class GuildCreatePanel : public WindowView {
public:
    GuildCreatePanel();

private:
    void onSure(const std::string& name);

    const Ref<GuildCreateWindow> window_;
};
