#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildMemberRecord.h"

class GuildHomeView;
struct GuildApplicantRecord;
struct GuildFunctionRecord;
struct GuildInfoRecord;
struct GuildLogRecord;

// The player's own guild. It opens whenever the server tells of the guild or its members; all else only refreshes it.
class GuildMainPanel : public WindowView {
public:
    GuildMainPanel();

    void showGuildInfo(const Ref<GuildInfoRecord>& guild);
    void updateMembers(const std::vector<Ref<GuildMemberRecord>>& members);
    void updateLog(const std::vector<Ref<GuildLogRecord>>& logs);
    void updateApplicants(const std::vector<Ref<GuildApplicantRecord>>& applicants);
    void updateActivities(const std::vector<GuildFunctionRecord>& activities);

    void clear() override; // also when the player has left the guild

private:
    void onClose() override;

    void onTab(int tab);
    void onButton(int button);
    void onMember(const Long64& memberId, int operation);
    void impeach(const Long64& memberId);

    const Ref<GuildHomeView> window_;
    Ref<GuildMemberRecord> curGuildChair_; // the last one that the server has named
};
