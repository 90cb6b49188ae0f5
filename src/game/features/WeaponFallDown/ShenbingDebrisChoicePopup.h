/*
 * A sprite that leaves its parent on hide; updateInfo passes its name to notBuilt and reads none
 * of its arguments.
 */
#pragma once
#include "game/features/dailyquest/DailyQuestInfo.h"
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class ShenbingDebrisChoicePopup : public Sprite {
public:
    void updateInfo(int /*cost*/, const std::vector<DailyQuestItemRecord>&, int /*direct*/) {
        notBuilt("ShenbingDebrisChoicePopup::updateInfo");
    }
    void hide() { removeFromParent(); }
};
