#pragma once
#include "game/frame/NotBuilt.h"

class GuildPrayPanel : public UnbuiltView {
public:
    void updatePrayTimes() { notBuilt("GuildPrayPanel::updatePrayTimes"); }
};
