#pragma once
#include "core/ui/core/WindowView.h"

class GuildBossTimeSettingView;

// The boss of the guild comes twice a week, at hours that the chair chooses here. The window opens when the server
// tells of the hours. Its messages: guild/GuildMessages.
class GuildBossTimePanel : public WindowView {
public:
    GuildBossTimePanel();

    // The flag is 1 when the two hours are those of this week.
    void setBossTimes(int firstSlot, int secondSlot, int weekFlag, bool isChair);

private:
    void onShow() override;
    void confirm();

    const Ref<GuildBossTimeSettingView> window_;
    int firstSlot_ = 0;
    int secondSlot_ = 0;
    bool isThisWeek_ = false;
    bool isChair_ = false;
};
