/*
 * Answers the client on three pastimes of the player's guild, each of which begins with open() and
 * goes on with messages of its own. For the stars, seats_ is filled with people from
 * GuildFeature::company(), the player and paid elders, and sendSeats() both shows the row and
 * settles it once it is full. The hours of the hunt and the marks of the tree are numbers of the
 * account, while seats_ and the ripening timer last only as long as this object.
 */
#include "demo/server/GuildActivitiesFeature.h"

#include "demo/server/ChatFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/GuildFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guildactivities/MoneyTreeRecord.h"
#include "game/features/guildactivities/SevenStarConstants.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

using Guilds = GuildConstants;
using Keys = GamePropertyKeys;
using Stars = SevenStarConstants;
using Tree = MoneyTreeRecord;

namespace {

const DemoFeature::Listed<GuildActivitiesFeature> guildActivitiesFeature;

constexpr int ELDER = 50;    // gold
constexpr int WATERED = 23;  // before the player comes
constexpr int FULL = 40;     // then the tree grows a level
constexpr int HARVEST = 120; // coins for each of them
constexpr int OIL = 2072;

} // namespace

GuildActivitiesFeature::GuildActivitiesFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_JOIN_BLOCKADE_DEMON, &GuildActivitiesFeature::CG_JOIN_BLOCKADE_DEMON);
    on(OpcodeTable::CG_CALL_CELESTIAL, &GuildActivitiesFeature::CG_CALL_CELESTIAL);
    on(OpcodeTable::CG_CALL_MEMBER, &GuildActivitiesFeature::CG_CALL_MEMBER);
    on(OpcodeTable::CG_GUILD_BOSS_SETTING, &GuildActivitiesFeature::CG_GUILD_BOSS_SETTING);
    on(OpcodeTable::CG_MONEY_TREE_JOIN, &GuildActivitiesFeature::CG_MONEY_TREE_JOIN);
    on(OpcodeTable::CG_MONEY_TREE_GETBONUS, &GuildActivitiesFeature::CG_MONEY_TREE_GETBONUS);
    on(OpcodeTable::CG_MONEY_TREE_JOIN_MEMBER, &GuildActivitiesFeature::CG_MONEY_TREE_JOIN_MEMBER);
    // The event takes the same way as the timer, so the tree can be made ripe before its three
    // seconds are over.
    event("harvest", &GuildActivitiesFeature::ripen);
}

void GuildActivitiesFeature::open(int activity) {
    if (activity == Guilds::GUILDACTIVETY_BOSS)
        sendBossTimes();
    else if (activity == Guilds::GUILDACTIVETY_SEVENSTAR)
        gather();
    else if (activity == Guilds::GUILDACTIVETY_MONEYTREE)
        sendTree();
}

// ---- Seven stars

void GuildActivitiesFeature::gather() {
    // The loop also ends when seatNext() finds nobody, or it would never stop in a guild with few
    // people online.
    while (seats_.size() < 3 && seatNext(Stars::JOIN))
        continue;
    // The account counts the elders, but their seats went with the last visit, so they are set up
    // again here. A player who is seated already has them in the row, and a second insertion would
    // double them.
    if (elders() > 0 && !isSeated(player.account->role)) { // whom he has called the last time
        sitDown();
        seats_.insert(seats_.end(), size_t(elders()), {"", 0, Stars::LIGHTGOST});
    }
    sendSeats(true);
}

// Elders sit under an empty name, so only the player and his neighbours can be looked for.
bool GuildActivitiesFeature::isSeated(const std::string& name) const {
    return std::ranges::find(seats_, name, &Seat::name) != seats_.end();
}

// Takes the first online member without a seat, in the order of the guild's list. False means that
// nobody is left, and seats_ is as it was.
bool GuildActivitiesFeature::seatNext(int state) {
    for (const DemoNeighbour* next : player.feature<GuildFeature>().company())
        if (!isSeated(next->name)) {
            seats_.push_back({next->name, next->figure, state});
            return true;
        }
    return false;
}

// Each change of seats_ must end here, because this is where a full row is noticed. The client
// sees the full row first; then the player gets his oil, provided that he sits there himself.
void GuildActivitiesFeature::sendSeats(bool opens) {
    ByteWriter body;
    body.writeByte(opens).writeShort(int(seats_.size()));
    for (const Seat& seat : seats_)
        body.writeUTF(seat.name).writeUTF(std::to_string(seat.figure)).writeByte(seat.state).writeShort(0);
    player.send(OpcodeTable::GC_SEVEN_STAR_MEMBERS, body);
    if (seats_.size() < Stars::HUMANMAX)
        return;
    if (isSeated(player.account->role))
        player.feature<ItemsFeature>().give(BagPackIds::PRIM, OIL, Stars::HUMANMAX);
    // The elders are used up. Were they left in the account, the next gather() could seat them
    // again.
    elders() = 0;
    // The first two keep their seats. A player who sat behind them has to sit down anew to earn
    // more.
    seats_.resize(2); // the demon comes again
}

void GuildActivitiesFeature::sitDown() {
    seats_.push_back({player.account->role, player.feature<PlayerFeature>().figure(), Stars::JOIN});
}

void GuildActivitiesFeature::CG_JOIN_BLOCKADE_DEMON(ByteReader&) {
    if (!isSeated(player.account->role)) // on a slow line he taps again
        sitDown();
    sendSeats(false);
}

void GuildActivitiesFeature::CG_CALL_CELESTIAL(ByteReader&) {
    if (!player.feature<PlayerFeature>().pay(ELDER))
        return;
    // Counted for a later visit and seated for this one.
    ++elders();
    seats_.push_back({"", 0, Stars::LIGHTGOST});
    sendSeats(false);
}

void GuildActivitiesFeature::CG_CALL_MEMBER(ByteReader&) {
    // A call never completes the row by itself: at most HUMANMAX less three seats may be taken, so
    // that two guests still leave one free. The first guest is seated within the condition, and
    // the second, below, may not be found.
    if (seats_.size() + 2 >= Stars::HUMANMAX || !seatNext(Stars::JOIN))
        return player.feature<ChatFeature>().tell("Nobody else of your guild has time.");
    player.feature<ChatFeature>().tell("Your call is heard all over the guild.");
    seatNext(Stars::HELP);
    sendSeats(false);
}

// ---- The beast

void GuildActivitiesFeature::sendBossTimes() {
    player.send(OpcodeTable::GC_GUILD_BOSS_TIME, ByteWriter()
                                                     .writeByte(player.number("first hunt", 2))
                                                     .writeByte(player.number("second hunt", 8))
                                                     .writeByte(1)); // this week
}

// The bytes are read in the order in which sendBossTimes() writes them. Whoever is not the leader
// is refused before anything is stored.
void GuildActivitiesFeature::CG_GUILD_BOSS_SETTING(ByteReader& body) {
    if (player.feature<PlayerFeature>().has(Keys::GUILDPRIV) != Guilds::PRIV_CHAIR)
        throw DataError("he has no right to do so");
    player.number("first hunt") = body.readByte();
    player.number("second hunt") = body.readByte();
    player.feature<ChatFeature>().tell("The guild knows when it will hunt.");
}

// ---- The money tree

int GuildActivitiesFeature::treeState() const {
    // The timer is asked before the picking, so a watered tree gives nothing while it ripens.
    // Without the timer, watered alone means BEARS, and watered and picked means RESTS.
    if (!hasWatered() || ripening_.running())
        return Tree::GROWS;
    return hasPicked() ? Tree::RESTS : Tree::BEARS;
}

// The player counts as one more: 23 people make 23 * 120 = 2,760 coins before he waters, and 24
// make 2,880 afterwards.
void GuildActivitiesFeature::sendTree() {
    player.send(OpcodeTable::GC_MONEY_TREE_INFO, ByteWriter()
                                                     .writeShort(WATERED + hasWatered())
                                                     .writeShort(FULL)
                                                     .writeShort(HARVEST * (WATERED + hasWatered()))
                                                     .writeByte(!hasWatered())
                                                     .writeByte(treeState()));
}

void GuildActivitiesFeature::CG_MONEY_TREE_JOIN(ByteReader&) {
    // Only the first watering starts the timer. It has to run before the tree is sent, or the tree
    // would be shown bearing at once.
    if (!std::exchange(hasWatered(), 1))
        ripening_.start();
    sendTree();
}

void GuildActivitiesFeature::ripen() {
    // treeState() says GROWS as long as the timer runs, so it is stopped before the tree is sent.
    ripening_.stop();
    if (!player.hearsNothing())
        sendTree();
}

void GuildActivitiesFeature::CG_MONEY_TREE_GETBONUS(ByteReader&) {
    if (treeState() == Tree::BEARS) { // not after midnight
        player.feature<PlayerFeature>().change(Keys::COIN, HARVEST * (WATERED + 1));
        // A second tap finds RESTS and earns nothing.
        hasPicked() = 1;
    }
    sendTree();
}

void GuildActivitiesFeature::CG_MONEY_TREE_JOIN_MEMBER(ByteReader&) {
    // These are the people of the first guild in the list, whichever the player belongs to. There
    // must be at least WATERED of them, because at() throws beyond the end.
    const std::vector<const DemoNeighbour*> people = DemoGuild::all().front().people();
    ByteWriter body;
    // The count has to agree with the entries below, so the mark may only be 0 or 1.
    body.writeShort(WATERED + hasWatered());
    if (hasWatered())
        body.writeUTF(player.account->role).writeInt(player.feature<PlayerFeature>().has(Keys::LEVEL));
    for (int i = 0; i < WATERED; ++i)
        body.writeUTF(people.at(size_t(i))->name).writeInt(people.at(size_t(i))->level);
    player.send(OpcodeTable::GC_MONEY_TREE_GUILDS, body);
}
