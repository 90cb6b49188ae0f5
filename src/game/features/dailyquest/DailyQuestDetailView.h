#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/dailyquest/DailyQuestInfo.h"

class BaseTextField;
class Button;
struct Offer;

// One of the day's quests: what it asks for, its reward, and buttons for the next step.
class DailyQuestDetailView : public StyledSprite {
public:
    DailyQuestDetailView();

    void showInfo(const DailyQuestTargetRecord& quest);

private:
    int status() const;
    void showButtons();
    void operate();
    Offer quickEnd() const; // the quest is done at once, for gold

    DailyQuestTargetRecord quest_;
    int shownStatus_ = -1; // what the buttons are for, of DailyQuestConstants
    const Ref<BaseTextField> questName_;
    const Ref<BaseTextField> star_;
    const Ref<BaseTextField> desc_;
    const Ref<BaseTextField> target_; // a link to the window where the quest is done
    const Ref<BaseTextField> lilianBonus_;
    const Ref<BaseTextField> bonusItems_;
    const Ref<BaseTextField> shenbingText_;
    const Ref<Button> opBtn_; // accepts the quest, gives it up or hands it in
    const Ref<Button> quickBtn_;
};
