#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/dailyquest/DailyQuestInfo.h"

class DailyQuestWindow;

// The day's quests. Their stars can be changed for gold before one is accepted, and also afterwards.
class DailyQuestPanel : public WindowView {
public:
    DailyQuestPanel();

    // For the open window: the controller knows something new, and another quest has been done today.
    void showInfo();
    void updateQuestTimes();
    void openDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces);

    void clear() override { onClose(); }

private:
    void onShow() override;
    void onClose() override;
    void refreshStars();
    void fillStars();

    const Ref<DailyQuestWindow> window_;
};
