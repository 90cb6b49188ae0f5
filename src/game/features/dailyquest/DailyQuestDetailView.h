#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/dailyquest/DailyQuestInfo.h"

class BaseTextField;
class Button;

// One of the day's quests: what it asks for and brings, and the next step with it.
class DailyQuestDetailView : public StyledSprite {
public:
    DailyQuestDetailView();

    void showInfo(const DailyQuestTargetRecord& quest);

private:
    int status() const;
    void showButtons();
    void operate();
    void finishAtOnce();

    DailyQuestTargetRecord quest_;
    const Ref<BaseTextField> questName_;
    const Ref<BaseTextField> star_;
    const Ref<BaseTextField> desc_;
    const Ref<BaseTextField> target_; // a link to where it is done
    const Ref<BaseTextField> lilianBonus_;
    const Ref<BaseTextField> bonusItems_;
    const Ref<BaseTextField> shenbingText_;
    const Ref<Button> opBtn_; // accepts it, gives it up or hands it in
    const Ref<Button> quickBtn_;
};
