#pragma once
#include "core/ui/core/WindowView.h"

class GuildCreateWindow;

// Founds a guild in a window of its own. The list of guilds has a smaller way to do so, which the game offers.
class GuildCreatePanel : public WindowView {
public:
    GuildCreatePanel();

private:
    void onSure(const std::string& name);

    const Ref<GuildCreateWindow> window_;
};
