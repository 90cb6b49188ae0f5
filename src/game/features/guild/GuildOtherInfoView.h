#pragma once
#include "core/ui/core/WindowPanel.h"

class GridList;
class GuildFacts;
class ScrollTextArea;
struct GuildInfoRecord;

// What everybody may see of a guild, and its members, with whom one can talk.
class GuildOtherInfoView : public WindowPanel {
public:
    GuildOtherInfoView();

    void showOtherGuild(const GuildInfoRecord& guild);

    Callback<void()> backCallBack;

private:
    const Ref<BaseTextField> title_;
    const Ref<GuildFacts> facts_;
    const Ref<ScrollTextArea> notice_;
    const Ref<GridList> members_;
};
