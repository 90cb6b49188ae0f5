#pragma once
#include "core/ui/core/WindowView.h"

class GuildCreateWindow;

// Founds a guild in a window of its own. Above the list of guilds, GuildCreatePopup does the same.
class GuildCreatePanel : public WindowView {
public:
    GuildCreatePanel();

private:
    void onSure(const std::string& name);

    const Ref<GuildCreateWindow> window_;
};
