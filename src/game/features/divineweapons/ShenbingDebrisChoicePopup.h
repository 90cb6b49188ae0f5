#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/dailyquest/DailyQuestInfo.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class RadioGroup;
class ScrollList;

// A daily quest brings a piece of a divine weapon: any one for nothing, or one that the player names for gold.
class ShenbingDebrisChoicePopup : public Sprite, public IMouseBlocker {
public:
    ShenbingDebrisChoicePopup();

    // The last one goes back to the server with the choice.
    void updateInfo(int cost, const std::vector<DailyQuestItemRecord>& pieces, int direct);
    void hide() { removeFromParent(); }

private:
    void addBox(const std::string& label, int piece);
    void onChoice();
    void confirm();

    int direct_ = 0;
    const Ref<ScrollList> list_;
    const Ref<RadioGroup> choices_; // each box has its piece as `id`
    const Ref<BaseTextField> cost_;
};
