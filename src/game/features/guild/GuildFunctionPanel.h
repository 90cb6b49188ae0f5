/*
 * Reports each call by its method's name through notBuilt and uses none of the arguments, so
 * nothing passed in is kept and the order of the calls makes no difference.
 */
#pragma once
#include "game/features/guild/GuildActivityStateRecord.h"
#include "game/features/guild/GuildFunctionRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class GuildFunctionPanel : public UnbuiltView {
public:
    void updateList(const std::vector<GuildFunctionRecord>&) { notBuilt("GuildFunctionPanel::updateList"); }
    void updateActivityStates(const std::vector<GuildActivityStateRecord>&) {
        notBuilt("GuildFunctionPanel::updateActivityStates");
    }
    void markActivityStarted(int /*activityId*/, const std::string&) {
        notBuilt("GuildFunctionPanel::markActivityStarted");
    }
    void clearActivityStarted(int /*activityId*/) { notBuilt("GuildFunctionPanel::clearActivityStarted"); }
};
