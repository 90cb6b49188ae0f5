#pragma once
#include "core/mvc/IView.h"
#include "game/features/guild/GuildMemberRecord.h"

#include <vector>

class GuildChangeChairDialog;

// Lets the chair hand the guild over to an assistant. The window of the guild stays open below.
class GuildChangeChairPanel : public IView {
public:
    GuildChangeChairPanel();

    void updateList(const std::vector<Ref<GuildMemberRecord>>& assistants); // opens the window, too

    void show() override;
    void close() override;

private:
    void onSure(const Long64& memberId);

    const Ref<GuildChangeChairDialog> dialog_;
};
