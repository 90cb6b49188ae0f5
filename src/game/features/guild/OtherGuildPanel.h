#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildInfoRecord.h"

class GuildOtherInfoView;

// A guild that the player looks up in the list of all. The window opens with the answer of the server.
class OtherGuildPanel : public WindowView {
public:
    OtherGuildPanel();

    void showOtherGuild(const Ref<GuildInfoRecord>& guild);

private:
    void goBack(); // asks for the list, which opens with the answer

    const Ref<GuildOtherInfoView> window_;
};
