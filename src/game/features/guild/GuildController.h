#pragma once
#include "core/mvc/IController.h"
#include "game/features/guild/GuildApplicantRecord.h"
#include "game/features/guild/GuildInfoRecord.h"
#include "game/features/guild/GuildLogRecord.h"
#include "game/features/guild/GuildNameLevelRecord.h"
#include "game/features/guildactivities/GuildActivityStateRecord.h"
#include "game/features/guildactivities/GuildFunctionRecord.h"
#include "game/features/guildactivities/MoneyTreeRecord.h"
#include "game/features/guildactivities/SevenStarMemberRecord.h"

// Hands each message of the server to the window that shows it. It also answers whether the player is in a guild and
// what he may do there, which his properties tell (GamePropertyKeys::GUILDID, GUILDPRIV).
class GuildController : public IController {
public:
    std::string guildId() const; // in decimal digits
    bool hasGuild() const;
    bool isOwn(const Long64& guildId) const;
    bool isChair() const;
    bool isGuildManager() const; // the chair or an assistant
    // The members who can become the chair; only known to the present chair.
    std::vector<Ref<GuildMemberRecord>> assistants;

    // The windows of these open with the server's answer.
    void openGuild(); // the player's own, else the list of all
    void openOwnGuild();
    // Of all guilds, or of those that the player would like to join.
    void openList(bool onlyApplied = false, int page = 1);
    void openOtherGuild(const Long64& guildId);
    void openActivity(int activityId);

    void requestActivities(); // only until the server has told of them
    const std::vector<GuildFunctionRecord>& activities() const { return activities_; }
    bool createGuild(const std::string& name); // false when there is no name; the server decides on all else
    void updateGuildIcon();                    // the player has joined a guild or left it

    void onGuildList(int page, int pageCount, const std::vector<Ref<GuildRankRecord>>& guilds);
    void onGuildDetail(const Ref<GuildInfoRecord>& guild); // of another guild
    void onGuildInfo(const Ref<GuildInfoRecord>& guild);   // of the player's own
    void onGuildMembers(const std::vector<Ref<GuildMemberRecord>>& members);
    void onGuildLogs(const std::vector<Ref<GuildLogRecord>>& logs);
    void onGuildApplys(const std::vector<Ref<GuildApplicantRecord>>& applicants);

    void setActivityList(std::vector<GuildFunctionRecord> activities);
    void onActivityStates(const std::vector<GuildActivityStateRecord>& states);
    void onActivityStart(int activityId, const std::string& text);
    void onActivityEnd(int activityId);
    void onPrayInfo(int incenseLevel, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs);
    void onBossTime(int firstSlot, int secondSlot, int weekFlag);
    void onSevenStarMembers(bool opens, const std::vector<SevenStarMemberRecord>& seats);
    void onMoneyTreeInfo(const MoneyTreeRecord& tree);
    void showJoinList(const std::vector<GuildNameLevelRecord>& joined);

    void clear() override;

private:
    std::vector<GuildFunctionRecord> activities_;
    int awaitedActivity_ = 0; // whose window the player has asked for
    int nextLevelCount_ = 0;
};
