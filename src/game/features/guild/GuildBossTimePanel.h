#pragma once
#include "game/frame/NotBuilt.h"

class GuildBossTimePanel : public UnbuiltView {
public:
    // The flag is 1 when the two hours are those of this week.
    void setBossTimes(int /*firstSlot*/, int /*secondSlot*/, int /*weekFlag*/, bool /*isChair*/) {
        notBuilt("GuildBossTimePanel::setBossTimes");
    }
};
