#pragma once
#include "game/features/quest/QuestRecord.h"
#include "runtime/display/Sprite.h"

class Button;
class SkinBitmap;

// The quest that comes next, in the lower right corner of the screen. A tap leads the player on, step by step. A mark
// tells whether he has a quest to take, to carry out or to hand in. The button above opens the log with all quests.
class QuestTrackBar : public Sprite {
public:
    QuestTrackBar();

    void setQuest(const Ref<QuestRecord>& quest); // nothing when there is none left
    Ref<QuestRecord> data() const { return quest_; }
    void clear() { setQuest(nullptr); }

private:
    void onQuestButton();
    void showTip();

    const Ref<Button> questButton_;
    const Ref<Button> logButton_;
    const Ref<SkinBitmap> mark_;
    Ref<QuestRecord> quest_;
};
