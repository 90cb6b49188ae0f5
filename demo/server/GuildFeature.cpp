/*
 * Keeps the player's membership of a guild and answers what the client asks about guilds: finding,
 * founding, joining and leaving one, its people, its logs and its incense. The demo guilds and
 * neighbours are only read; what the player changes in his guild goes into the numbers of his
 * account. enter() and join() lead to gather(), which builds members, applicants, notices and logs
 * in memory from both sources. The handlers then change this state, store what has to last with
 * remember() or rememberMembers(), and send the result. The player himself is not in members_, so
 * whatever counts or lists the people has to add him.
 */
#include "demo/server/GuildFeature.h"

#include "core/utils/Html.h"
#include "demo/server/ChatFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/GuildActivitiesFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/guild/GuildConstants.h"
#include "runtime/base/Text.h"

#include <algorithm>

using Keys = GamePropertyKeys;
using Guilds = GuildConstants;

namespace {

const DemoFeature::Listed<GuildFeature> guildFeature;

constexpr int PAGE = 20;               // guilds
constexpr int FOUNDING = 100'000;      // coins
constexpr uint32_t OWN = 1'000;        // the number of a guild that the player has founded
// The sixth character, a space here and an apostrophe in CHANGED, keeps the two apart:
// CG_CREATE_GUILD stores the name before join() forgets all that begins with CHANGED, and the name
// must survive that.
constexpr const char* NAME = "guild "; // before its name, among the account's numbers
// The same for what has changed since the player has come into his guild.
constexpr const char* CHANGED = "guild's ";
// This and the next two begin as CHANGED does, so that forget(CHANGED) takes them along. The star
// elders of GuildActivitiesFeature go the same way, since the name of their number begins so, too.
constexpr const char* INNER_NOTICE = "guild's inner notice ";
constexpr const char* OUTER_NOTICE = "guild's outer notice ";
constexpr const char* MEMBER = "guild's member "; // his rank, or GONE
// It shares a number with the ranks, so it must differ from each of them.
constexpr int GONE = -1;
constexpr int DAY = 86'400;

// The experience that the next level takes.
int neededAt(int level) {
    // Counted from the start of a level, not from the first one: level 1 takes 4,000 and level 3
    // takes 12,000, because grow() subtracts what each level has used.
    return 4'000 * level;
}

std::string tappable(const Long64& roleId, const std::string& name) {
    return "[l 1;" + roleId.toHexString() + ";" + name + "]";
}

// Serves logs_ and incense_ alike. Their times are moments and go out as they are, unlike
// Member::awayFor, which is an age and has to be taken from now().
template <class Logs> void writeLogs(ByteWriter& body, const Logs& logs) {
    body.writeShort(int(logs.size()));
    for (const auto& log : logs)
        body.writeUTF(log.line).writeInt(log.time);
}

} // namespace

GuildFeature::GuildFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_QUERY_GUILD_LIST, &GuildFeature::CG_QUERY_GUILD_LIST);
    on(OpcodeTable::CG_QUERY_APPLY_GUILD_LIST, &GuildFeature::CG_QUERY_APPLY_GUILD_LIST);
    on(OpcodeTable::CG_SEARCH_GUILD, &GuildFeature::CG_SEARCH_GUILD);
    on(OpcodeTable::CG_GUILD_DETAIL, &GuildFeature::CG_GUILD_DETAIL);
    on(OpcodeTable::CG_APPLY_GUILD, &GuildFeature::CG_APPLY_GUILD);
    on(OpcodeTable::CG_CANCEL_APPLY, &GuildFeature::CG_CANCEL_APPLY);
    on(OpcodeTable::CG_CREATE_GUILD, &GuildFeature::CG_CREATE_GUILD);
    on(OpcodeTable::CG_DIRECT_ENTER_GUILD, &GuildFeature::CG_DIRECT_ENTER_GUILD);
    on(OpcodeTable::CG_INVITE_GUILD, &GuildFeature::CG_INVITE_GUILD);
    on(OpcodeTable::CG_QUERY_GUILD_INFO, &GuildFeature::CG_QUERY_GUILD_INFO);
    on(OpcodeTable::CG_QUERY_GUILD_MEMBERS, &GuildFeature::CG_QUERY_GUILD_MEMBERS);
    on(OpcodeTable::CG_QUERY_GUILD_LOGS, &GuildFeature::CG_QUERY_GUILD_LOGS);
    on(OpcodeTable::CG_QUERY_GUILD_APPLYS, &GuildFeature::CG_QUERY_GUILD_APPLYS);
    on(OpcodeTable::CG_SELF_OPER, &GuildFeature::CG_SELF_OPER);
    on(OpcodeTable::CG_PRIV_OPER, &GuildFeature::CG_PRIV_OPER);
    on(OpcodeTable::CG_GUILD_SETTING, &GuildFeature::CG_GUILD_SETTING);
    on(OpcodeTable::CG_DISMISS_GUILD, &GuildFeature::CG_DISMISS_GUILD);
    on(OpcodeTable::CG_QUERY_GUILD_FUNC, &GuildFeature::CG_QUERY_GUILD_FUNC);
    on(OpcodeTable::CG_GUILD_FUNC_CLICK, &GuildFeature::CG_GUILD_FUNC_CLICK);
    on(OpcodeTable::CG_GUILD_PRAY, &GuildFeature::CG_GUILD_PRAY);
    event("accepted", &GuildFeature::answerApplication);
    event("guild", &GuildFeature::belongTo);
    event("expelled", &GuildFeature::leave);
    event("incense", &GuildFeature::announceIncense);
}

void GuildFeature::enter() {
    if (guildId().isZero())
        return answers_.start();                                // he may have applied the last time
    player.feature<PlayerFeature>().change(Keys::GUILDPRIV, 0); // tells it
    gather();
}

// The id is stored as the decimal text of its 64 bits, the upper half first: {9, 1000} is 9 * 2^32
// + 1,000, kept as "38654706664" and split again here. No guild is "0" and not an empty text, on
// which stoull would throw.
Long64 GuildFeature::guildId() const {
    const uint64_t id = std::stoull(player.feature<PlayerFeature>().texts().at(Keys::GUILDID));
    return {uint32_t(id >> 32), uint32_t(id)};
}

// Used for reading. A new rank goes through PlayerFeature::change(), which takes the difference to
// the old one; hence the subtractions of privilege() in this code.
int& GuildFeature::privilege() {
    return player.feature<PlayerFeature>().has(Keys::GUILDPRIV);
}

// ---- All guilds

GuildFeature::Member GuildFeature::memberOf(const DemoNeighbour& who) {
    // The figures are worked out from the neighbour's number, so he shows the same ones in each
    // list and on each visit. Number 4 has given 52,000 / 7 + 41 * 4 = 7,592 in all; online he has
    // given 20 + 52 = 72 today and has an awayFor of 160 seconds, offline one of 3,600 * 45 =
    // 162,000.
    Member member{who.roleId(), who.name, who.sex, who.level, who.rank(), who.isOnline()};
    member.given = 52'000 / (who.number + 3) + 41 * (who.number % 7);
    member.givenToday = member.isOnline ? 20 + who.number * 13 % 180 : 0;
    member.awayFor = member.isOnline ? 40 * (who.number % 50) : 3'600 * (1 + who.number * 11 % 500);
    return member;
}

// The order of people() decides the ranks: the first leads, the next three assist, and the rest
// are plain members. gather() relies on the leader being at the front.
std::vector<GuildFeature::Member> GuildFeature::membersOf(const DemoGuild& guild) {
    std::vector<Member> members;
    for (const DemoNeighbour* who : guild.people()) {
        members.push_back(memberOf(*who));
        members.back().privilege = members.size() == 1  ? Guilds::PRIV_CHAIR
                                   : members.size() < 5 ? Guilds::PRIV_ASSITCHAIR
                                                        : Guilds::PRIV_MEMBER;
    }
    return members;
}

// The part that the detail of a guild and the list of the player's own have in common;
// sendMembers() adds three more figures to each entry.
void GuildFeature::write(ByteWriter& body, const Member& member) {
    body.write(member.roleId).writeUTF(member.name).writeByte(member.sex).writeShort(member.level);
    body.writeByte(member.privilege).writeInt(member.rank).writeByte(member.isOnline);
}

void GuildFeature::write(ByteWriter& body, const DemoGuild& guild) {
    body.write(guild.id()).writeShort(guild.rank).writeUTF(guild.name).writeUTF(guild.leader());
    body.writeByte(guild.level()).writeShort(int(guild.people().size())).writeShort(DemoGuild::placesAt(guild.level()));
}

// The mark is kept under the guild's name in the account, so a letter still waits for its answer
// on the next visit.
int& GuildFeature::applied(const DemoGuild& guild) {
    return player.number("applied to " + guild.name);
}

void GuildFeature::sendGuilds(const std::vector<const DemoGuild*>& guilds, int page, int pages) {
    ByteWriter body;
    body.writeShort(page).writeShort(pages).writeShort(int(guilds.size()));
    for (const DemoGuild* guild : guilds) {
        write(body, *guild);
        body.writeByte(applied(*guild));
    }
    player.send(OpcodeTable::GC_GUILD_LIST, body);
}

// Ranks count from 1, so ranks 1 to 20 are on page 1 and rank 21 opens page 2. The number of pages
// is rounded up: 45 guilds make (45 + 19) / 20 = 3. A page beyond the last is sent empty.
void GuildFeature::sendPage(int page) {
    std::vector<const DemoGuild*> guilds;
    for (const DemoGuild& guild : DemoGuild::all())
        if ((guild.rank - 1) / PAGE + 1 == page)
            guilds.push_back(&guild);
    sendGuilds(guilds, page, (int(DemoGuild::all().size()) + PAGE - 1) / PAGE);
}

void GuildFeature::CG_QUERY_GUILD_LIST(ByteReader& body) {
    sendPage(std::max(1, body.readShort()));
}

void GuildFeature::CG_QUERY_APPLY_GUILD_LIST(ByteReader&) {
    std::vector<const DemoGuild*> guilds;
    for (const DemoGuild& guild : DemoGuild::all())
        if (applied(guild))
            guilds.push_back(&guild);
    sendGuilds(guilds, 1, 1);
}

void GuildFeature::CG_SEARCH_GUILD(ByteReader& body) {
    const std::string name = lowerCase(body.readUTF());
    const std::string leader = lowerCase(body.readUTF());
    std::vector<const DemoGuild*> guilds;
    // Both parts have to fit, and neither minds capital letters. Where nothing fits, the empty
    // list is sent all the same, after the message.
    for (const DemoGuild& guild : DemoGuild::all())
        if (hasPart(lowerCase(guild.name), name) && hasPart(lowerCase(guild.leader()), leader))
            guilds.push_back(&guild);
    if (guilds.empty())
        player.feature<ChatFeature>().tell("There is no such guild.");
    sendGuilds(guilds, 1, 1);
}

void GuildFeature::CG_GUILD_DETAIL(ByteReader& body) {
    const DemoGuild* guild = DemoGuild::find(Long64::read(body));
    if (!guild)
        return player.feature<ChatFeature>().tell("That guild is no more.");
    const std::vector<Member> members = membersOf(*guild);
    ByteWriter detail;
    write(detail, *guild);
    detail.writeInt(guild->experience()).writeInt(neededAt(guild->level())).writeUTF(guild->notice());
    detail.writeShort(int(members.size()));
    for (const Member& member : members)
        write(detail, member);
    player.send(OpcodeTable::GC_GUILD_DETAIL, detail);
}

void GuildFeature::CG_APPLY_GUILD(ByteReader& body) {
    const DemoGuild* guild = DemoGuild::find(Long64::read(body));
    if (!guild)
        return;
    applied(*guild) = 1;
    player.feature<ChatFeature>().tell(guild->leader() + " reads your letter.");
    // The page on which the guild stands is sent again, since each entry carries the mark that has
    // just changed.
    sendPage((guild->rank - 1) / PAGE + 1);
    answers_.start();
}

void GuildFeature::CG_CANCEL_APPLY(ByteReader& body) {
    const DemoGuild* guild = DemoGuild::find(Long64::read(body));
    if (!guild)
        return;
    // An answer may be on its way already. It looks at the marks when it comes, so it will pass
    // this guild over.
    applied(*guild) = 0;
    sendPage((guild->rank - 1) / PAGE + 1);
}

// The best of the guilds that he has asked takes him.
void GuildFeature::answerApplication() {
    const auto asked = std::ranges::find_if(DemoGuild::all(), [&](const DemoGuild& guild) { return applied(guild); });
    // Much may have happened since he wrote: he may have left, joined elsewhere or taken his
    // letters back. If he cannot hear the answer, the marks stay in the account, and enter()
    // starts the waiting again.
    if (player.ended() || player.hearsNothing() || !guildId().isZero() || asked == DemoGuild::all().end())
        return;
    join(asked->id(), Guilds::PRIV_MEMBER);
    player.feature<ChatFeature>().tell("Welcome to " + asked->name + "!");
}

void GuildFeature::CG_CREATE_GUILD(ByteReader& body) {
    const std::string name = trim(body.readUTF());
    ChatFeature& chat = player.feature<ChatFeature>();
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (name.empty() || textLength(name) > 20)
        return chat.tell("A name has 1 to 20 letters.");
    if (std::ranges::find(DemoGuild::all(), name, &DemoGuild::name) != DemoGuild::all().end())
        return chat.tell("There is a guild of that name.");
    if (!guildId().isZero())
        return chat.tell("You have a guild already.");
    // Paid after all the checks, so that a refusal costs nothing.
    if (!role.pay(FOUNDING, Keys::COIN))
        return;
    // sendInfo() needs this name, because it falls back on it for an id that DemoGuild::find()
    // does not know.
    remember(NAME, name);
    join({9, OWN}, Guilds::PRIV_CHAIR);
    // Only after join(), whose gather() clears the logs and would wipe this line out.
    note(tappable(player.roleId(), player.account->role) + " has founded the guild.");
    chat.tell(Html::plain(name) + " is founded. Others will hear of it.");
}

void GuildFeature::forget(const std::string& what) {
    std::erase_if(player.account->numbers, [&](const auto& entry) { return entry.first.starts_with(what); });
}

// The numbers of the account have no place for a text, so it becomes part of the key: the notice
// "Hello" is the entry "guild's inner notice Hello" with the value 1. The old entry must go first,
// or there would be two texts under one prefix.
void GuildFeature::remember(const std::string& what, const std::string& text) {
    forget(what);
    player.number(what + text) = 1;
}

// Keys are sorted, so the first one not below the prefix is the entry, if there is one. What
// follows the prefix is the text. An empty text that was stored counts as an answer, too, and does
// not bring back the first one.
std::string GuildFeature::remembered(const std::string& what, const std::string& first) const {
    const auto found = player.account->numbers.lower_bound(what);
    return found != player.account->numbers.end() && found->first.starts_with(what) ? found->first.substr(what.size())
                                                                                    : first;
}

void GuildFeature::CG_DIRECT_ENTER_GUILD(ByteReader& body) {
    const DemoNeighbour& host = DemoNeighbour::read(body);
    // The message carries a second id, which is read past; his guild is found by the name that the
    // host bears.
    Long64::read(body);
    const auto guild = std::ranges::find(DemoGuild::all(), host.guild, &DemoGuild::name);
    ChatFeature& chat = player.feature<ChatFeature>();
    if (guild == DemoGuild::all().end())
        return chat.tell(host.name + " has no guild any more.");
    if (!guildId().isZero())
        return chat.tell("You have a guild already. Leave it first, if you want to join " + guild->name + ".");
    join(guild->id(), Guilds::PRIV_MEMBER);
    chat.tell("Welcome! You are a member of " + guild->name + " now.");
}

void GuildFeature::CG_INVITE_GUILD(ByteReader& body) {
    const DemoNeighbour* guest = DemoNeighbour::find(Long64::read(body));
    // A neighbour who was admitted here still has no guild in his own record, so members_ has to
    // be asked as well, or he could join twice.
    if (!guest || !guest->guild.empty() || member(guest->roleId()))
        return player.feature<ChatFeature>().tell("He has a guild.");
    admit(*guest);
    rememberMembers();
    note(tappable(guest->roleId(), guest->name) + " has joined the guild.");
    player.feature<ChatFeature>().tell(guest->name + " comes along.");
}

// ---- Coming and going

void GuildFeature::belongTo(int rights) {
    // The first guild of the list, with a rank held between member and leader.
    join(DemoGuild::all().front().id(), std::clamp(rights, Guilds::PRIV_MEMBER, Guilds::PRIV_CHAIR));
}

// What was changed in the old guild must be forgotten before gather() runs, or its notices and
// ranks would be laid over the new one. Rank and id are set before it as well, because it reads
// both. All letters to other guilds lapse.
void GuildFeature::join(const Long64& id, int rights) {
    forget(CHANGED);
    givenToday() = 0;
    for (const DemoGuild& guild : DemoGuild::all())
        applied(guild) = 0;
    PlayerFeature& role = player.feature<PlayerFeature>();
    role.change(Keys::GUILDPRIV, rights - privilege());
    role.change(Keys::GUILDID, std::to_string(id.bits));
    gather();
}

// Only the player's side ends. A guild of the demo stays in the list with its people, and he may
// join it again as if he had never been there.
void GuildFeature::leave() {
    PlayerFeature& role = player.feature<PlayerFeature>();
    role.change(Keys::GUILDPRIV, -privilege());
    role.change(Keys::GUILDID, "0");
    forget(CHANGED);
    members_.clear();
}

// Starts from the guild as the demo describes it, then adds what the player has done. A guild that
// he has founded is not found there: it starts with nobody else, at level 1 and without
// experience. Members, applicants and logs are built anew, so changes that were not stored in the
// account are lost here.
void GuildFeature::gather() {
    const DemoGuild* guild = DemoGuild::find(guildId());
    members_ = guild ? membersOf(*guild) : std::vector<Member>();
    level_ = guild ? guild->level() : 1;
    experience_ = guild ? guild->experience() : 0;
    week_ = experience_ / 3;
    // The guild's own figures do not know of his gifts, so they are added again each time. week_
    // has to be set before, as it grows along.
    grow(given());
    outerNotice_ = remembered(OUTER_NOTICE, guild ? guild->notice() : "");
    innerNotice_ =
        remembered(INNER_NOTICE, guild ? "The elders hunt, and the others sing. Who burns incense helps us all." : "");
    // There is one leader. If it is the player, the one whom membersOf() has put at the front
    // steps down.
    if (!members_.empty() && privilege() == Guilds::PRIV_CHAIR)
        members_.front().privilege = Guilds::PRIV_ASSITCHAIR;
    if (!members_.empty() && privilege() == Guilds::PRIV_ASSITCHAIR) { // who could take his place
        // 13 days are more than the 11 that CG_PRIV_OPER asks for before it lets an assistant take
        // over.
        members_.front().isOnline = false;
        members_.front().awayFor = 13 * DAY;
    }
    // After the changes at the front, so that ranks stored earlier win over them, and before the
    // applicants, so that those who were admitted do not ask again.
    recallMembers();
    applicants_.clear();
    for (const DemoNeighbour& who : DemoNeighbour::all())
        if (who.guild.empty() && !member(who.roleId())) {
            const int before = int(applicants_.size());
            applicants_.push_back(memberOf(who));
            // The gaps widen down the list: the first asked 240 seconds ago, the second 2,840 and
            // the third 10,640.
            applicants_.back().awayFor = 240 + before * before * 2'600; // since he has asked
        }
    logs_.clear();
    incense_.clear();
    constexpr const char* DEEDS[] = {" has brought the guild 120 fame.", " has burnt sandalwood.",
                                     " was the first to wound the beast.", " has joined the guild."};
    for (size_t i = 0; i < 40 && i < members_.size(); ++i) {
        const std::string who = tappable(members_[i].roleId, members_[i].name);
        // i * 5 % 4 is the same as i % 4, so the members at 1, 5, 9 and so on have burnt
        // sandalwood, and just these go into incense_ below. The newest line stands first here, 30
        // seconds old, and the next is 250 seconds old.
        logs_.push_back({who + DEEDS[i * 5 % 4], now() - int(i * i) * 220 - 30});
        if (i % 4 == 1)
            incense_.push_front({who + " has burnt sandalwood: +90 ", now() - int(i) * 900});
    }
}

// What is left over counts for the next level, and a large gift may bring several. At level 1 with
// 3,900, a gift of 300 makes 4,200: the guild rises to level 2 and keeps 200. The loop subtracts
// before it raises the level, so the old level's price is paid. week_ keeps the whole sum.
void GuildFeature::grow(int fame) {
    week_ += fame;
    for (experience_ += fame; experience_ >= neededAt(level_); ++level_)
        experience_ -= neededAt(level_);
}

// Writes the ranks of those who are still there. It does not touch the entry of one who was sent
// away, which therefore stays GONE, while one who comes back overwrites it.
void GuildFeature::rememberMembers() {
    for (const Member& member : members_)
        player.number(MEMBER + member.name) = member.privilege;
}

void GuildFeature::recallMembers() {
    for (const DemoNeighbour& who : DemoNeighbour::all()) {
        // Searched for without making an entry: none means that nothing was stored about him,
        // which is not the same as a stored 0.
        const auto kept = player.account->numbers.find(MEMBER + who.name);
        if (kept == player.account->numbers.end())
            continue;
        Member* known = member(who.roleId());
        // A stored rank for somebody who is not in the guild's own list means that the player has
        // let him in, so he is admitted again. That may move members_ in memory, and known is
        // looked up anew for each neighbour.
        if (kept->second != GONE)
            (known ? *known : admit(who)).privilege = kept->second;
        else if (known)
            members_.erase(members_.begin() + (known - members_.data()));
    }
}

// A newcomer has given this guild nothing yet, whatever memberOf() works out for him. The
// reference holds until members_ changes again.
GuildFeature::Member& GuildFeature::admit(const DemoNeighbour& who) {
    members_.push_back(memberOf(who));
    members_.back().given = members_.back().givenToday = 0;
    return members_.back();
}

// Null if he is not a member. The pointer is good only until somebody is added or erased.
GuildFeature::Member* GuildFeature::member(const Long64& roleId) {
    const auto found = std::ranges::find(members_, roleId, &Member::roleId);
    return found == members_.end() ? nullptr : &*found;
}

// Those online, without the player. GuildActivitiesFeature takes the people for its seats from
// here, in this order.
std::vector<const DemoNeighbour*> GuildFeature::company() const {
    std::vector<const DemoNeighbour*> there;
    for (const Member& member : members_)
        if (member.isOnline)
            there.push_back(DemoNeighbour::find(member.roleId));
    return there;
}

void GuildFeature::note(const std::string& line) {
    logs_.push_front({line, now()});
}

// ---- His own guild

void GuildFeature::sendInfo() {
    const DemoGuild* guild = DemoGuild::find(guildId());
    const auto chair = std::ranges::find(members_, Guilds::PRIV_CHAIR, &Member::privilege);
    ByteWriter body;
    // A guild of his own ranks behind all the others.
    body.writeInt(0).write(guildId()).writeShort(guild ? guild->rank : int(DemoGuild::all().size()) + 1);
    body.writeUTF(guild ? guild->name : remembered(NAME, "Nameless"));
    // If none of the others leads, the player does. He is also the one more in the count of
    // members.
    body.writeUTF(chair == members_.end() ? player.account->role : chair->name).writeByte(level_);
    body.writeShort(int(members_.size()) + 1).writeShort(DemoGuild::placesAt(level_));
    body.writeInt(experience_).writeInt(week_).writeInt(neededAt(level_));
    body.writeUTF(innerNotice_).writeUTF(outerNotice_).writeShort(0);
    player.send(OpcodeTable::GC_GUILD_INFO, body);
}

void GuildFeature::sendMembers() {
    const PlayerFeature& role = player.feature<PlayerFeature>();
    Member self{player.roleId(), player.account->role, role.figure() % 2, role.has(Keys::LEVEL)};
    self.rank = player.number("arena rank");
    self.privilege = privilege();
    self.given = given();
    self.givenToday = givenToday();
    std::vector<Member> all = members_;
    // Put in front before a stable sort, he comes first among those of the same rank who are
    // online or offline as he is. The copy keeps him out of members_.
    all.insert(all.begin(), self);
    std::ranges::stable_sort(all, std::greater(),
                             [](const Member& member) { return member.privilege * 2 + member.isOnline; });
    ByteWriter body;
    body.writeShort(int(all.size()));
    for (const Member& member : all) {
        write(body, member);
        body.writeInt(member.given).writeInt(member.givenToday).writeInt(now() - member.awayFor);
    }
    player.send(OpcodeTable::GC_GUILD_MEMBERS, body);
}

void GuildFeature::sendApplicants() {
    ByteWriter body;
    body.writeShort(int(applicants_.size()));
    for (const Member& applicant : applicants_) {
        body.write(applicant.roleId).writeUTF(applicant.name).writeByte(applicant.sex).writeShort(applicant.level);
        body.writeInt(applicant.rank).writeByte(applicant.isOnline).writeInt(now() - applicant.awayFor);
    }
    player.send(OpcodeTable::GC_GUILD_APPLYS, body);
}

void GuildFeature::CG_QUERY_GUILD_INFO(ByteReader& body) {
    if (body.readInt() == 0 && !guildId().isZero())
        sendInfo();
}

void GuildFeature::CG_QUERY_GUILD_MEMBERS(ByteReader&) {
    if (!guildId().isZero())
        sendMembers();
}

void GuildFeature::CG_QUERY_GUILD_LOGS(ByteReader&) {
    ByteWriter body;
    writeLogs(body, logs_);
    player.send(OpcodeTable::GC_GUILD_LOGS, body);
}

void GuildFeature::CG_QUERY_GUILD_APPLYS(ByteReader&) {
    sendApplicants();
}

void GuildFeature::CG_SELF_OPER(ByteReader& body) {
    if (body.readByte() != Guilds::QUIT)
        throw DataError("he can only leave");
    // Nothing is sent about the members; the change of his rank and id is what tells of his
    // leaving.
    leave();
    player.feature<ChatFeature>().tell("The gate closes behind you.");
}

void GuildFeature::CG_DISMISS_GUILD(ByteReader&) {
    if (privilege() != Guilds::PRIV_CHAIR)
        throw DataError("he has no right to do so");
    leave();
    player.feature<ChatFeature>().tell("The guild is no more.");
}

void GuildFeature::CG_GUILD_SETTING(ByteReader& body) {
    innerNotice_ = body.readUTF();
    outerNotice_ = body.readUTF();
    // Stored as well, because gather() would otherwise return to the guild's own words.
    remember(INNER_NOTICE, innerNotice_);
    remember(OUTER_NOTICE, outerNotice_);
    sendInfo();
}

void GuildFeature::CG_PRIV_OPER(ByteReader& body) {
    const int kind = body.readByte();
    const Long64 roleId = Long64::read(body);
    ChatFeature& chat = player.feature<ChatFeature>();
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (kind == Guilds::IGNORE) {
        // Only for now: nothing is stored, and the next gather() lists them again.
        applicants_.clear();
        return sendApplicants();
    }
    if (kind == Guilds::APPLYCATION_AGREE) {
        const auto found = std::ranges::find(applicants_, roleId, &Member::roleId);
        if (found == applicants_.end())
            return chat.tell("He has found another guild.");
        note(tappable(roleId, found->name) + " has joined the guild.");
        chat.tell(found->name + " has joined the guild.");
        // find() can be followed without a check, since the applicants were made from the
        // neighbours themselves. His entry is erased only after this, as its name was needed
        // above.
        admit(*DemoNeighbour::find(roleId));
        applicants_.erase(found);
        rememberMembers();
        sendApplicants();
        return sendInfo();
    }
    Member* other = member(roleId);
    if (!other)
        return chat.tell("He does not belong to the guild any more.");
    // Copied before the branches, because sending him away erases the entry that other points to.
    const std::string who = tappable(roleId, other->name);
    if (kind == Guilds::UP_RIGHT || kind == Guilds::DOWN_RIGHT) {
        other->privilege = kind == Guilds::UP_RIGHT ? Guilds::PRIV_ASSITCHAIR : Guilds::PRIV_MEMBER;
        note(who + (kind == Guilds::UP_RIGHT ? " assists the leader now." : " assists the leader no more."));
    } else if (kind == Guilds::TI_EXIT) {
        note(who + " had to leave the guild.");
        // Without this mark he would be back with the next gather(), which starts from the guild's
        // own list.
        player.number(MEMBER + other->name) = GONE;
        members_.erase(members_.begin() + (other - members_.data()));
    } else if (kind == Guilds::CHANGE) {
        other->privilege = Guilds::PRIV_CHAIR;
        // The player hands over his place and stays as an assistant, so there is still one leader.
        role.change(Keys::GUILDPRIV, Guilds::PRIV_ASSITCHAIR - privilege());
        note(who + " leads the guild from today.");
    } else if (kind == Guilds::IMPEACH) {
        // The leader has to be away for at least 950,400 seconds. gather() gives him 1,123,200
        // when the player is an assistant. A refusal returns here and changes nothing.
        if (other->awayFor < 11 * DAY)
            return chat.tell("The guild stands by " + other->name + ", and you keep your gold.");
        other->privilege = Guilds::PRIV_MEMBER;
        role.change(Keys::GUILDPRIV, Guilds::PRIV_CHAIR - privilege());
        note(tappable(player.roleId(), player.account->role) + " leads the guild from today.");
    }
    // A kind that none of the branches knows arrives here, too, and merely has the lists sent
    // again.
    rememberMembers();
    sendMembers();
    sendInfo();
}

// ---- What it does together

void GuildFeature::CG_QUERY_GUILD_FUNC(ByteReader&) {
    ByteWriter list, states;
    list.writeShort(4);
    states.writeShort(4);
    // Each call adds one entry to both messages, so the 4 above has to follow the number of calls.
    // An activity above the guild's level is listed all the same, but with status 0: at level 4,
    // the beast is open and the stars, from 5 on, are not.
    const auto add = [&](int id, const char* icon, const char* name, int level, const char* reward, const char* story,
                         int status, const char* button) {
        list.writeShort(id).writeUTF(icon).writeUTF(name).writeShort(level);
        list.writeUTF(reward).writeUTF(story);
        const bool isOpen = level_ >= level;
        states.writeShort(id).writeUTF("").writeByte(isOpen ? status : 0).writeUTF(button);
    };
    add(Guilds::GUILDACTIVETY_INCENSE, "guild_incense", "Incense", 1, "Blessings and prestige",
        "Burn incense before the old general. His statue grows, and so does the fame of your guild.", 1, "Burn");
    add(Guilds::GUILDACTIVETY_BOSS, "guild_beast", "Beast of the guild", 3, "Fame for the guild",
        "Twice a week its elders drive the beast back into the mountains.", 1, "When?");
    add(Guilds::GUILDACTIVETY_SEVENSTAR, "guild_stars", "Seven stars", 5, "Dragon oil",
        "Seven members sit down in the shape of the Dipper, and no demon passes.", 1, "Hold it off");
    add(Guilds::GUILDACTIVETY_MONEYTREE, "guild_tree", "Money tree", 10, "Coins for everybody who waters it",
        "The more of you come, the more it bears.", 1, "Water");
    player.send(OpcodeTable::GC_GUILD_ACTIVITY_LIST, list);
    player.send(OpcodeTable::GC_GUILD_ACTIVITY_STATES, states);
}

void GuildFeature::CG_GUILD_FUNC_CLICK(ByteReader& body) {
    const int activity = body.readShort();
    if (activity == Guilds::GUILDACTIVETY_INCENSE)
        sendIncense();
    else
        player.feature<GuildActivitiesFeature>().open(activity);
}

// Anything but 0 begins the incense, and 0 ends it.
void GuildFeature::announceIncense(int begins) {
    if (begins)
        player.send(OpcodeTable::GC_GUILD_ACTIVITY_START,
                    ByteWriter().writeShort(Guilds::GUILDACTIVETY_INCENSE).writeUTF("Incense"));
    else
        player.send(OpcodeTable::GC_GUILD_ACTIVITY_END, ByteWriter().writeShort(Guilds::GUILDACTIVETY_INCENSE));
}

void GuildFeature::sendIncense() {
    ByteWriter body;
    body.writeByte(statue()).writeInt(blessings()).writeInt(500 * statue());
    writeLogs(body, incense_);
    player.send(OpcodeTable::GC_GUILD_PRAY_INFO, body);
}

void GuildFeature::CG_GUILD_PRAY(ByteReader& body) {
    struct Offer {
        int money, price, blessing, prestige;
        const char* what;
    };
    constexpr Offer OFFERS[] = {{Keys::COIN, 5'000, 30, 10, "a stick of pine"},
                                {Keys::YUANBAO, 20, 90, 100, "sandalwood"},
                                {Keys::YUANBAO, 100, 300, 1'000, "dragon's breath"}};
    const int which = body.readByte();
    if (which < 0 || which >= int(std::size(OFFERS)))
        throw DataError("there is no such incense");
    const Offer& offer = OFFERS[which];
    DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
    PlayerFeature& role = player.feature<PlayerFeature>();
    // The day's limit is asked before the payment, and the gains come after it, so neither a spent
    // day nor an empty purse changes anything.
    if (counters.left(DailyCounterTypes::GUILD_PRAY_TIME) <= 0)
        return player.feature<ChatFeature>().tell("That is too much for today.");
    if (!role.pay(offer.price, offer.money))
        return;
    role.change(Keys::PRESTIGE, offer.prestige);
    blessings() += offer.blessing;
    // Works as grow() does, with 500 for each level of the statue. At level 1 with 450, sandalwood
    // makes 540: 500 are taken off, 40 stay, and level 2 wants 1,000. The increment comes after
    // the value is used, so the old level sets the price.
    while (blessings() >= 500 * statue())
        blessings() -= 500 * statue()++;
    // given() lets gather() count the gift again on later visits, and grow() below makes it count
    // now; each is needed.
    given() += offer.blessing;
    givenToday() += offer.blessing;
    grow(offer.blessing);
    incense_.push_back({tappable(player.roleId(), player.account->role) + " has burnt " + offer.what + ": +" +
                            std::to_string(offer.blessing),
                        now()});
    counters.count(DailyCounterTypes::GUILD_PRAY_TIME);
    sendIncense();
}
