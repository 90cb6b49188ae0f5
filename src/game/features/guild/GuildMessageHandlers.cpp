/*
 * Reads the server's messages about guilds and passes what they hold to the GuildController. The
 * constructor ties each opcode to its method; the method takes the fields out of the body one
 * after another, with a read function for each kind of record, and, but for one list that is only
 * read, ends in a call to the controller. The order and width of the reads are the format itself:
 * a value that is not needed is still read where others follow, or those would be taken from the
 * wrong place.
 */
#include "game/features/guild/GuildMessageHandlers.h"

#include "core/utils/StringUtil.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"
#include "game/features/guild/GuildController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

GuildController& guild() {
    return controllers().guild();
}

// Names of guilds pass through here as well as names of players.
std::string readName(ByteReader& body) {
    return StringUtil::getPlayerName(body.readUTF());
}

// The part that a row of the list, the details of a guild and the player's own guild have in
// common. It fills a record made by the caller, so that a GuildInfoRecord can be passed as well as
// a GuildRankRecord.
void readGuild(ByteReader& body, GuildRankRecord& record) {
    record.id = Long64::read(body);
    record.rank = body.readShort();
    record.name = readName(body);
    record.chairName = readName(body);
    record.level = body.readByte();
    record.memberCount = body.readShort();
    record.memberMax = body.readShort();
}

Ref<GuildRankRecord> readRow(ByteReader& body) {
    const auto record = make<GuildRankRecord>();
    readGuild(body, *record);
    record->hasApplied = body.readBoolean();
    return record;
}

Ref<GuildMemberRecord> readMember(ByteReader& body) {
    const auto record = make<GuildMemberRecord>();
    record->memberId = Long64::read(body);
    record->name = readName(body);
    // Left unread, this byte would become the first one of the level, and the fields after it
    // would shift by one.
    body.readByte(); // man or woman
    record->level = body.readShort();
    record->privilege = body.readByte();
    record->rankLevel = body.readInt();
    record->online = body.readBoolean();
    return record;
}

// For the player's own guild three numbers follow the common fields, the total before today's.
Ref<GuildMemberRecord> readOwnMember(ByteReader& body) {
    const Ref<GuildMemberRecord> record = readMember(body);
    record->totalContribution = body.readInt();
    record->todayContribution = body.readInt();
    record->lastLoginTime = body.readInt();
    return record;
}

Ref<GuildLogRecord> readLog(ByteReader& body) {
    const auto record = make<GuildLogRecord>();
    record->content = body.readUTF();
    record->time = body.readInt();
    return record;
}

// Close to readMember(), but without a privilege and with the time of the application at the end.
Ref<GuildApplicantRecord> readApplicant(ByteReader& body) {
    const auto record = make<GuildApplicantRecord>();
    record->playerId = Long64::read(body);
    record->name = readName(body);
    body.readByte(); // man or woman
    record->level = body.readShort();
    record->rankLevel = body.readInt();
    body.readBoolean(); // whether the applicant is in the game
    record->applyTime = body.readInt();
    return record;
}

GuildFunctionRecord readFunction(ByteReader& body) {
    GuildFunctionRecord record;
    record.id = body.readShort();
    record.icon = body.readUTF();
    record.name = body.readUTF();
    record.level = body.readShort();
    record.rewardText = body.readUTF();
    record.descText = body.readUTF();
    return record;
}

GuildActivityStateRecord readState(ByteReader& body) {
    GuildActivityStateRecord record;
    record.activityId = body.readShort();
    record.stateText = body.readUTF();
    record.status = body.readByte();
    record.buttonText = body.readUTF();
    return record;
}

SevenStarMemberRecord readSeat(ByteReader& body) {
    SevenStarMemberRecord record;
    record.roleName = readName(body);
    record.headIcon = body.readUTF();
    record.seatState = body.readByte();
    // The properties end each seat. They are read and dropped so that the next seat in the list
    // starts at its own name.
    body.readList(PropertyPair::read);
    return record;
}

GuildNameLevelRecord readJoined(ByteReader& body) {
    // Each entry is a name followed by a number; reading the name in its own statement keeps that
    // order.
    const std::string name = readName(body);
    return {name, body.readInt()};
}

} // namespace

// A message needs its line here besides its method, since the opcode decides which method gets the
// body.
GuildMessageHandlers::GuildMessageHandlers() {
    on(OpcodeTable::GC_GUILD_LIST, &GuildMessageHandlers::GC_GUILD_LIST);
    on(OpcodeTable::GC_GUILD_ID_LIST, &GuildMessageHandlers::GC_GUILD_ID_LIST);
    on(OpcodeTable::GC_GUILD_DETAIL, &GuildMessageHandlers::GC_GUILD_DETAIL);
    on(OpcodeTable::GC_GUILD_INFO, &GuildMessageHandlers::GC_GUILD_INFO);
    on(OpcodeTable::GC_GUILD_MEMBERS, &GuildMessageHandlers::GC_GUILD_MEMBERS);
    on(OpcodeTable::GC_GUILD_LOGS, &GuildMessageHandlers::GC_GUILD_LOGS);
    on(OpcodeTable::GC_GUILD_APPLYS, &GuildMessageHandlers::GC_GUILD_APPLYS);
    on(OpcodeTable::GC_GUILD_ACTIVITY_LIST, &GuildMessageHandlers::GC_GUILD_ACTIVITY_LIST);
    on(OpcodeTable::GC_GUILD_ACTIVITY_STATES, &GuildMessageHandlers::GC_GUILD_ACTIVITY_STATES);
    on(OpcodeTable::GC_GUILD_ACTIVITY_START, &GuildMessageHandlers::GC_GUILD_ACTIVITY_START);
    on(OpcodeTable::GC_GUILD_ACTIVITY_END, &GuildMessageHandlers::GC_GUILD_ACTIVITY_END);
    on(OpcodeTable::GC_GUILD_PRAY_INFO, &GuildMessageHandlers::GC_GUILD_PRAY_INFO);
    on(OpcodeTable::GC_GUILD_BOSS_TIME, &GuildMessageHandlers::GC_GUILD_BOSS_TIME);
    on(OpcodeTable::GC_SEVEN_STAR_MEMBERS, &GuildMessageHandlers::GC_SEVEN_STAR_MEMBERS);
    on(OpcodeTable::GC_MONEY_TREE_INFO, &GuildMessageHandlers::GC_MONEY_TREE_INFO);
    on(OpcodeTable::GC_MONEY_TREE_GUILDS, &GuildMessageHandlers::GC_MONEY_TREE_GUILDS);
}

void GuildMessageHandlers::GC_GUILD_LIST(ByteReader& body) {
    // C++ does not fix the order in which the arguments of a call are worked out, so the numbers
    // are read into locals first. With all reads inside the call, page, pageCount and the rows
    // could be taken in the wrong order. The methods below with several values do the same.
    const int page = body.readShort();
    const int pageCount = body.readShort();
    guild().onGuildList(page, pageCount, body.readList(readRow));
}

void GuildMessageHandlers::GC_GUILD_ID_LIST(ByteReader& body) {
    body.readList(Long64::read); // no window shows these guilds
}

// Here the members follow the outer notice, without their contributions and last login. There is
// no inner notice and no weekExp.
void GuildMessageHandlers::GC_GUILD_DETAIL(ByteReader& body) {
    const auto record = make<GuildInfoRecord>();
    readGuild(body, *record);
    record->exp = body.readInt();
    record->expMax = body.readInt();
    record->outerNotice = body.readUTF();
    record->members = body.readList(readMember);
    guild().onGuildDetail(record);
}

// Differs from the details: a number comes first, weekExp stands between exp and expMax, and there
// is an inner notice. The members are not part of it; they come with GC_GUILD_MEMBERS.
void GuildMessageHandlers::GC_GUILD_INFO(ByteReader& body) {
    const auto record = make<GuildInfoRecord>();
    body.readInt(); // no window shows this number, and the properties at the end
    readGuild(body, *record);
    record->exp = body.readInt();
    record->weekExp = body.readInt();
    record->expMax = body.readInt();
    record->innerNotice = body.readUTF();
    record->outerNotice = body.readUTF();
    body.readList(PropertyPair::read);
    guild().onGuildInfo(record);
}

void GuildMessageHandlers::GC_GUILD_MEMBERS(ByteReader& body) {
    guild().onGuildMembers(body.readList(readOwnMember));
}

void GuildMessageHandlers::GC_GUILD_LOGS(ByteReader& body) {
    guild().onGuildLogs(body.readList(readLog));
}

void GuildMessageHandlers::GC_GUILD_APPLYS(ByteReader& body) {
    guild().onGuildApplys(body.readList(readApplicant));
}

void GuildMessageHandlers::GC_GUILD_ACTIVITY_LIST(ByteReader& body) {
    guild().setActivityList(body.readList(readFunction));
}

void GuildMessageHandlers::GC_GUILD_ACTIVITY_STATES(ByteReader& body) {
    guild().onActivityStates(body.readList(readState));
}

void GuildMessageHandlers::GC_GUILD_ACTIVITY_START(ByteReader& body) {
    const int activityId = body.readShort();
    guild().onActivityStart(activityId, body.readUTF());
}

void GuildMessageHandlers::GC_GUILD_ACTIVITY_END(ByteReader& body) {
    guild().onActivityEnd(body.readShort());
}

void GuildMessageHandlers::GC_GUILD_PRAY_INFO(ByteReader& body) {
    const int incenseLevel = body.readByte();
    const int exp = body.readInt();
    const int expMax = body.readInt();
    // Entries about the incense have the same form as those of the guild's log, so readLog()
    // serves both.
    guild().onPrayInfo(incenseLevel, exp, expMax, body.readList(readLog));
}

void GuildMessageHandlers::GC_GUILD_BOSS_TIME(ByteReader& body) {
    const int firstSlot = body.readByte();
    const int secondSlot = body.readByte();
    guild().onBossTime(firstSlot, secondSlot, body.readByte());
}

void GuildMessageHandlers::GC_SEVEN_STAR_MEMBERS(ByteReader& body) {
    const bool opens = body.readBoolean();
    guild().onSevenStarMembers(opens, body.readList(readSeat));
}

void GuildMessageHandlers::GC_MONEY_TREE_INFO(ByteReader& body) {
    // Each field has a statement of its own, which keeps the reads in the order of the message:
    // three shorts, the flag, then the state.
    MoneyTreeRecord record;
    record.joinCount = body.readShort();
    record.nextLevelCount = body.readShort();
    record.bonusCount = body.readShort();
    record.isOpen = body.readBoolean();
    record.treeState = body.readByte();
    guild().onMoneyTreeInfo(record);
}

void GuildMessageHandlers::GC_MONEY_TREE_GUILDS(ByteReader& body) {
    guild().showJoinList(body.readList(readJoined));
}
