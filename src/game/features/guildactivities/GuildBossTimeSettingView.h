#pragma once
#include "core/ui/core/WindowPanel.h"

class GuildBossTimeOption;

// The nine hours at which the guild's boss can come. Two are chosen; one that has passed stays so.
class GuildBossTimeSettingView : public WindowPanel {
public:
    static constexpr size_t MOST = 2; // hours a week

    GuildBossTimeSettingView();

    void setBossTimes(int firstSlot, int secondSlot, bool isThisWeek, bool isChair);
    std::vector<int> chosenSlots() const;

    Callback<void()> confirmCallBack;

private:
    void updateLocks(); // whoever has chosen two can choose no third

    std::vector<Ref<GuildBossTimeOption>> options_;
    const Ref<Button> confirmBtn_;
    bool isChair_ = false;
};
