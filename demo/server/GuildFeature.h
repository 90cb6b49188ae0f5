#pragma once
#include "demo/server/DemoFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "runtime/time/Timer.h"

#include <deque>
#include <optional>

// The guilds of the stand-in server. The player joins one of them, or founds his own, to which people come.
class GuildFeature : public DemoFeature {
public:
    explicit GuildFeature(DemoPlayer& owner);

    void enter() override;
    Long64 guildId() const;                            // the player's, 0 without one
    std::vector<const DemoNeighbour*> company() const; // who else of his guild is in the game

private:
    struct Member {
        Long64 roleId;
        std::string name;
        int sex = 1;
        int level = 1;
        int rank = 0; // in the arena
        bool isOnline = true;
        int privilege = 0; // GuildConstants::PRIV_MEMBER ...
        int given = 0;     // experience that he has brought the guild
        int givenToday = 0;
        int awayFor = 0; // seconds since he was in the game
    };
    struct Log {
        std::string line;
        int time;
    };

    // ---- All guilds
    void CG_QUERY_GUILD_LIST(ByteReader& body);
    void CG_QUERY_APPLY_GUILD_LIST(ByteReader&);
    void CG_SEARCH_GUILD(ByteReader& body);
    void CG_GUILD_DETAIL(ByteReader& body);
    void CG_APPLY_GUILD(ByteReader& body);
    void CG_CANCEL_APPLY(ByteReader& body);
    void CG_CREATE_GUILD(ByteReader& body);
    void CG_DIRECT_ENTER_GUILD(ByteReader& body);
    void CG_INVITE_GUILD(ByteReader& body);

    // ---- His own
    void CG_QUERY_GUILD_INFO(ByteReader& body);
    void CG_QUERY_GUILD_MEMBERS(ByteReader&);
    void CG_QUERY_GUILD_LOGS(ByteReader&);
    void CG_QUERY_GUILD_APPLYS(ByteReader&);
    void CG_SELF_OPER(ByteReader& body);
    void CG_PRIV_OPER(ByteReader& body);
    void CG_GUILD_SETTING(ByteReader& body);
    void CG_DISMISS_GUILD(ByteReader&);

    // ---- What it does together
    void CG_QUERY_GUILD_FUNC(ByteReader&);
    void CG_GUILD_FUNC_CLICK(ByteReader& body);
    void CG_GUILD_PRAY(ByteReader& body);

    static Member memberOf(const DemoNeighbour& who);
    static std::vector<Member> membersOf(const DemoGuild& guild);
    static void write(ByteWriter& body, const Member& member);
    static void write(ByteWriter& body, const DemoGuild& guild);
    int& applied(const DemoGuild& guild);
    void sendPage(int page);
    void sendGuilds(const std::vector<const DemoGuild*>& guilds, int page, int pages);
    void answerApplication();
    void belongTo(int privilege); // to the first guild
    void join(const Long64& guildId, int privilege);
    void leave();
    void gather(); // the people of his guild
    void remember(const std::string& what, const std::string& text);
    std::string remembered(const std::string& what, const std::string& first) const;
    void forget(const std::string& what);
    void grow(int fame);
    void rememberMembers();
    void recallMembers();
    Member& admit(const DemoNeighbour& who); // who has not given anything yet
    int& privilege();
    int& statue() { return player.number("guild's statue", 3); } // its level
    int& blessings() { return player.number("guild's blessings", 260); }
    int& given() { return player.number("guild's fame"); } // by the player
    int& givenToday() { return player.number("today's fame for the guild"); }
    Member* member(const Long64& roleId);
    void note(const std::string& line);
    void sendInfo();
    void sendMembers();
    void sendApplicants();
    void sendIncense();
    void announceIncense(int begins);

    std::vector<Member> members_; // without himself
    std::vector<Member> applicants_;
    std::deque<Log> logs_;
    std::deque<Log> incense_;
    std::string innerNotice_;
    std::string outerNotice_;
    int level_ = 1;
    int experience_ = 0;
    int week_ = 0;
    Timer answers_{15'000, 1, {this, &GuildFeature::answerApplication}};
};
