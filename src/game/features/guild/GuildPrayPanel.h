/*
 * Stands in for a view that is not built yet: its methods ignore their arguments and only report
 * their own names.
 */
#pragma once
#include "game/features/guild/GuildLogRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class GuildPrayPanel : public UnbuiltView {
public:
    void updatePrayTimes() { notBuilt("GuildPrayPanel::updatePrayTimes"); }
    void setIncenseInfo(int /*level*/, int /*exp*/, int /*expMax*/, const std::vector<Ref<GuildLogRecord>>&) {
        notBuilt("GuildPrayPanel::setIncenseInfo");
    }
};
