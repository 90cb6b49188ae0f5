#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/dailyquest/DailyQuestInfo.h"

#include <array>

class CheckBox;
class DailyQuestDetailView;
class DailyQuestItem;
class ShenbingDebrisChoicePopup;
class ShenbingIntroView;
class StarRating;

// The day's quests, and beside them the chosen one. Senior quests have up to ten stars, and the most stars of a week
// count for their reward.
class DailyQuestWindow : public WindowPanel {
public:
    DailyQuestWindow();

    void selectKind(int kind); // chosen when the next info comes; the first quest, when there is none of that kind
    void showInfo(const DailyQuestInfo& info);
    void setTimes(int done, int ofAll);
    // The server offers pieces of a divine weapon for a quest, also for the last one of the day.
    void openDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces);
    void closePopups();
    bool warnsOfManyStars() const; // the player wants to be warned before he loses them

    Callback<void()> refreshCallBack;
    Callback<void()> allStarCallBack;

private:
    void setSenior(bool senior);
    void selectRow(size_t row);
    void showIntro();
    void showRefreshTip();

    int wantedKind_ = 0;
    size_t selected_ = 0; // the row; other quests may come into it
    bool isSenior_ = false;
    std::vector<DailyQuestTargetRecord> quests_;

    const Ref<StarRating> curStar_;
    const Ref<BaseTextField> curNumLabel_;
    const Ref<BaseTextField> curNum_;
    std::array<Ref<DailyQuestItem>, 5> dqItems_; // further quests are not shown
    const Ref<DailyQuestDetailView> detailArea_;
    const Ref<ShenbingDebrisChoicePopup> finishPopUp_;
    const Ref<Button> refreshBtn_;
    const Ref<Button> allStarBtn_;

    // Only senior quests have these.
    const Ref<BaseTextField> refreshText_;
    const Ref<CheckBox> highStarWarnCB_;
    const Ref<BaseTextField> weekStarLabel_;
    const Ref<StarRating> tenStar_;
    const Ref<Button> sbIntroBtn_;
    Ref<ShenbingIntroView> intro_;
};
