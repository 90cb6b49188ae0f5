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

// The day's quests beside the one that is chosen. Senior quests have ten stars, and those of a whole week count.
class DailyQuestWindow : public WindowPanel {
public:
    DailyQuestWindow();

    void selectKind(int kind); // with the next info; the first quest, when there is none of that kind
    void showInfo(const DailyQuestInfo& info);
    void setTimes(int done, int ofAll);
    // The server offers pieces of a divine weapon for a quest, also for the last one of the day.
    void openDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces);
    void closePopups();
    bool warnsOfManyStars() const; // before they are drawn anew

    Callback<void()> refreshCallBack;
    Callback<void()> allStarCallBack;

private:
    void setSenior(bool senior);
    void selectRow(size_t row);
    void showIntro();
    void showRefreshTip();

    int wantedKind_ = 0;
    size_t selected_ = 0; // it stays where it is when other quests come
    bool isSenior_ = false;
    std::vector<DailyQuestTargetRecord> quests_;

    const Ref<StarRating> curStar_;
    const Ref<BaseTextField> curNumLabel_;
    const Ref<BaseTextField> curNum_;
    std::array<Ref<DailyQuestItem>, 5> dqItems_; // more quests than these don't show
    const Ref<DailyQuestDetailView> detailArea_;
    const Ref<ShenbingDebrisChoicePopup> finishPopUp_;
    const Ref<Button> refreshBtn_;
    const Ref<Button> allStarBtn_;

    // Of senior quests
    const Ref<BaseTextField> refreshText_;
    const Ref<CheckBox> highStarWarnCB_;
    const Ref<BaseTextField> weekStarLabel_;
    const Ref<StarRating> tenStar_;
    const Ref<Button> sbIntroBtn_;
    Ref<ShenbingIntroView> intro_;
};
