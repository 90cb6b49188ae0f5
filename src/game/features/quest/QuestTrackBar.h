#pragma once
#include "game/features/quest/QuestRecord.h"
#include "runtime/display/Sprite.h"

class Button;
class SkinBitmap;

// What the player is to do next, in the lower right corner of the screen: a tap does it, step by step, and a mark tells
// whether he has a quest to take, to carry out or to hand in. The button above leads to all quests.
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
