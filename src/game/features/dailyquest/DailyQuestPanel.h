#pragma once
#include "game/frame/NotBuilt.h"

class DailyQuestPanel : public UnbuiltView {
public:
    void updateQuestTimes() { notBuilt("DailyQuestPanel::updateQuestTimes"); }
    void refreshCosts(int /*rightId*/) { notBuilt("DailyQuestPanel::refreshCosts"); }
};
