#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildInfoRecord.h"

class GuildOtherInfoView;

// A guild that the player has looked up in the list of all. It opens when the server tells of one.
class OtherGuildPanel : public WindowView {
public:
    OtherGuildPanel();

    void showOtherGuild(const Ref<GuildInfoRecord>& guild);

private:
    void goBack(); // to the list, which opens when it comes

    const Ref<GuildOtherInfoView> window_;
};
