#pragma once
#include "game/features/quest/QuestRecord.h"
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class QuestTrackBar : public Sprite {
public:
    void clear() { notBuilt("QuestTrackBar::clear"); }
    Ref<QuestRecord> data() const { // the quest that the player sees there
        notBuilt("QuestTrackBar::data");
        return nullptr;
    }
};
