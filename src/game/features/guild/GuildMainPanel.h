#pragma once
#include "game/features/guild/GuildController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/NotBuilt.h"

class GuildMainPanel : public UnbuiltView {
public:
    bool isGuildManager() const { return ControllerRegistry::instance().guild().isGuildManager(); }

    // This and the members open it, the others only refresh it.
    void showGuildInfo(const Ref<GuildInfoRecord>&) { notBuilt("GuildMainPanel::showGuildInfo"); }
    void updateMembers(const std::vector<Ref<GuildMemberRecord>>&) { notBuilt("GuildMainPanel::updateMembers"); }
    void updateLog(const std::vector<Ref<GuildLogRecord>>&) { notBuilt("GuildMainPanel::updateLog"); }
    void updateApplicants(const std::vector<Ref<GuildApplicantRecord>>&) {
        notBuilt("GuildMainPanel::updateApplicants");
    }
    void updateActivities(const std::vector<GuildFunctionRecord>&) { notBuilt("GuildMainPanel::updateActivities"); }
};
