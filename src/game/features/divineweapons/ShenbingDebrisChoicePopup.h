#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/dailyquest/DailyQuestInfo.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class RadioGroup;
class ScrollList;

// A daily quest brings a piece of a divine weapon: any piece for nothing, or the piece that the player chooses for
// gold. The messages are those of dailyquest/DailyQuestMessages.
class ShenbingDebrisChoicePopup : public Sprite, public IMouseBlocker {
public:
    ShenbingDebrisChoicePopup();

    // What the server has said as `direct` goes back to it with the choice.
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
