#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/dailyquest/DailyQuestInfo.h"

class DailyQuestWindow;
struct Offer;

// The day's quests. Their stars can be changed for gold before one is accepted, and also afterwards.
class DailyQuestPanel : public WindowView {
public:
    DailyQuestPanel();

    void showInfo();         // the controller knows something new
    void updateQuestTimes(); // another quest has been done today
    void openDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces);

private:
    void onShow() override;
    void onClose() override;
    void fillStars();
    Offer otherStars() const; // draws the stars of all quests anew
    Offer allStars() const;

    const Ref<DailyQuestWindow> window_;
};
