#pragma once
#include "core/ui/core/WindowPanel.h"

class GuildBossTimeOption;

// The window with the nine hours at which the boss of the guild can come. Two are chosen; an hour that has passed stays
// chosen.
class GuildBossTimeSettingView : public WindowPanel {
public:
    static constexpr size_t MOST = 2; // hours a week

    GuildBossTimeSettingView();

    void setBossTimes(int firstSlot, int secondSlot, bool isThisWeek, bool isChair);
    std::vector<int> chosenSlots() const;

    Callback<void()> confirmCallBack;

private:
    void updateLocks(); // with two hours chosen, no third one can be

    std::vector<Ref<GuildBossTimeOption>> options_;
    Ref<Button> confirmBtn_;
    bool isChair_ = false;
};
