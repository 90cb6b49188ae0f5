#pragma once
#include "core/ui/core/WindowPanel.h"

class GridList;
class GuildFacts;
class ScrollTextArea;
struct GuildInfoRecord;

// The window with what everybody may see of a guild: its facts, its notice and its members.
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
