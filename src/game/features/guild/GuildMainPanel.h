#pragma once
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/WindowView.h"
#include "game/features/guild/GuildMemberRecord.h"

class GuildHomeView;
struct GuildApplicantRecord;
struct GuildFunctionRecord;
struct GuildInfoRecord;
struct GuildLogRecord;
struct Offer;

// The player's own guild. The window opens whenever the server tells of the guild or its members; other news only
// refresh it.
class GuildMainPanel : public WindowView {
public:
    GuildMainPanel();

    void showGuildInfo(const Ref<GuildInfoRecord>& guild);
    void updateMembers(const std::vector<Ref<GuildMemberRecord>>& members);
    void updateLog(const std::vector<Ref<GuildLogRecord>>& logs);
    void updateApplicants(const std::vector<Ref<GuildApplicantRecord>>& applicants);
    void updateActivities(const std::vector<GuildFunctionRecord>& activities);

    void leaveGuild(); // the player is in none any more

private:
    void onShow() override;
    void onClose() override;

    void onTab(int tab);
    void onButton(int button);
    void onMember(const Long64& memberId, int operation);
    void askToLeave(const char* key, const std::string& yes, const std::string& no, const Callback<void()>& agreed);
    Offer impeachment(const Long64& chairId) const;

    const Ref<GuildHomeView> window_;
    Ref<GuildMemberRecord> curGuildChair_; // the last one that the server has named
    AlertDialog::Answer question_;         // to the question whether the player wants to leave
};
