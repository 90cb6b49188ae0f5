/*
 * Keeps one number for each neighbour that says on which list he is, and tells the client whenever
 * it changes. enter() sends the whole list and then starts the timer, whose ticks let visit() send
 * a few letters unasked. Requests to add, search or delete end in put(), the one place that moves
 * a neighbour between lists and writes the messages for it. The neighbours themselves come from
 * DemoNeighbour and are not changed here.
 */
#include "demo/server/FriendsFeature.h"

#include "demo/server/ChatFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/GuildFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/RightsFeature.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<FriendsFeature> friendsFeature;

constexpr int MOST_FRIENDS = 50;
constexpr const char* HIMSELF = "That is you. Be good to yourself!"; // whoever befriends himself reads it

void writePresent(ByteWriter& body, int given) {
    body.writeShort(1).writeShort(Keys::FRIEND_PRESENT_STATUS).writeUTF(std::to_string(given));
}

struct Letter {
    int kind; // the kind of letter, and of its picture
    size_t from;
    std::string text;
};
// sendLetter() finds a letter by its kind, so gaps and order do not matter. The second number is
// an index into DemoNeighbour::nearby(), while the text spells out a name, so both have to mean
// the same neighbour.
const std::vector<Letter> LETTERS = {
    {1, 1, "Your horse has recovered. It eats again."},
    {2, 4, "<font color='#ffd200'>Lu Su</font> wants to be your friend."},
    {3, 1, "<font color='#ffd200'>Mi Zhu</font> sends a boat up the river. Will you protect it?"},
    {4, 6, "River pirates have stopped your boat! <font color='#ffd200'>Wang Yi</font> saw them."},
    {7, 3, "<font color='#ffd200'>Lady Huang</font> invites you to the guild Wooden Ox."},
    {11, 0, "<font color='#ffd200'>Cai Yan</font> would love some peaches. Send her a basket?"},
};

} // namespace

FriendsFeature::FriendsFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_FRIEND_ADD, &FriendsFeature::CG_FRIEND_ADD);
    on(OpcodeTable::CG_FRIEND_DEL, &FriendsFeature::CG_FRIEND_DEL);
    on(OpcodeTable::CG_FRIEND_SEARCH, &FriendsFeature::CG_FRIEND_SEARCH);
    on(OpcodeTable::CG_FRIEND_PRESENT, &FriendsFeature::CG_FRIEND_PRESENT);
    on(OpcodeTable::CG_GET_SCENE_PLAYERS, &FriendsFeature::CG_GET_SCENE_PLAYERS);
    event("letter", &FriendsFeature::sendLetter);
}

// Veterans have some friends from the beginning.
int& FriendsFeature::listOf(const DemoNeighbour& who) {
    // Gives only the starting value. NONE has to be passed explicitly for the others, because 0
    // would mean FRIENDS.
    const bool isOld =
        !player.feature<PlayerFeature>().isBeginner() && (who.number == 1 || who.number == 3 || who.number == 6);
    return player.number("list of " + who.name, isOld ? FRIENDS : NONE);
}

int& FriendsFeature::presentTo(const DemoNeighbour& who) {
    return player.number("today's present to " + who.name);
}

bool FriendsFeature::isFriend(const DemoNeighbour& who) {
    return listOf(who) == FRIENDS;
}

bool FriendsFeature::isBlocked(const DemoNeighbour& who) {
    return listOf(who) == BLOCKED;
}

void FriendsFeature::enter() {
    // The entries get a buffer of their own, since their number stands before them and is known
    // only after the loop. Blocked neighbours are among them, told apart by the byte of their
    // list.
    ByteWriter players;
    int count = 0;
    for (const DemoNeighbour& who : DemoNeighbour::all()) {
        if (listOf(who) == NONE)
            continue;
        who.roleId().write(players);
        players.writeUTF(who.name).writeByte(who.isOnline()).writeShort(who.level).writeByte(who.sex);
        writePresent(players.writeByte(listOf(who)), presentTo(who));
        ++count;
    }
    ByteWriter body;
    body.writeInt(MOST_FRIENDS).writeShort(count).writeBytes(players.bytes()).writeShort(1);
    // The 1 written just before counts this single id. nearby() must not be empty here.
    DemoNeighbour::nearby().front().roleId().write(body); // the last partner of a private talk
    player.send(OpcodeTable::GC_FRIEND_LIST, body);
    visits_.start();
}

// ---- The lists

void FriendsFeature::put(const DemoNeighbour& who, int list) {
    // From friends to blocked, the client hears that he left list 0 and then that he joined list
    // 1. Put on the same list again, he is only announced anew. NONE sends just the removal, and
    // nothing at all if he was on no list.
    const int before = std::exchange(listOf(who), list);
    if (before != NONE && before != list) {
        ByteWriter removed;
        who.roleId().write(removed.writeByte(before));
        player.send(OpcodeTable::GC_FRIEND_REMOVED, removed);
    }
    if (list == NONE)
        return;
    ByteWriter added;
    who.roleId().write(added);
    // Here the list comes right after the name and the online flag after the sex. enter() writes
    // the same values in another order, so the two cannot share a writer as they stand.
    added.writeUTF(who.name).writeByte(list).writeShort(who.level).writeByte(who.sex).writeByte(who.isOnline());
    writePresent(added, presentTo(who));
    player.send(OpcodeTable::GC_FRIEND_ADDED, added);
}

void FriendsFeature::CG_FRIEND_ADD(ByteReader& body) {
    const DemoNeighbour* who = DemoNeighbour::find(Long64::read(body));
    const int list = body.readByte();
    // An id that belongs to no neighbour is taken for the player's own. The list is read before
    // this, in the order of the request.
    if (!who)
        return player.feature<ChatFeature>().tell(HIMSELF);
    put(*who, list);
    player.feature<ChatFeature>().tell(who->name + (list == FRIENDS ? " is your friend now." : " is blocked."));
}

void FriendsFeature::CG_FRIEND_DEL(ByteReader& body) {
    const int list = body.readByte();
    const DemoNeighbour& who = DemoNeighbour::read(body);
    // Removes him only from the list that the request names, so a request about one list cannot
    // take him off the other.
    if (listOf(who) == list)
        put(who, NONE);
}

void FriendsFeature::CG_FRIEND_SEARCH(ByteReader& body) {
    const std::string name = body.readUTF();
    // His own name is caught before the search, which would otherwise report that nobody has it,
    // unless a neighbour shares it.
    if (name == player.account->role)
        return player.feature<ChatFeature>().tell(HIMSELF);
    const auto found = std::ranges::find(DemoNeighbour::all(), name, &DemoNeighbour::name);
    if (found == DemoNeighbour::all().end())
        return player.feature<ChatFeature>().tell("Nobody here has that name.");
    // A search that succeeds makes a friend at once, even of somebody who was blocked.
    put(*found, FRIENDS);
    player.feature<ChatFeature>().tell(name + " is your friend now.");
}

void FriendsFeature::CG_FRIEND_PRESENT(ByteReader& body) {
    const DemoNeighbour& who = DemoNeighbour::read(body);
    // Set, not counted up: a second basket leaves the status at 1.
    presentTo(who) = 1;
    ByteWriter done;
    who.roleId().write(done);
    player.send(OpcodeTable::GC_FRIEND_PRESENT_DONE, done);
    player.feature<ChatFeature>().tell(who.name + " is glad about your peaches.");
}

void FriendsFeature::CG_GET_SCENE_PLAYERS(ByteReader&) {
    ByteWriter body;
    // One more than the neighbours, for the player himself, who is written first.
    body.writeShort(int(DemoNeighbour::nearby().size()) + 1);
    const auto write = [&](const Long64& roleId, const std::string& name, int level, int sex) {
        roleId.write(body);
        body.writeUTF(name).writeShort(level).writeByte(sex).writeShort(0);
    };
    write(player.roleId(), player.account->role, player.feature<PlayerFeature>().has(Keys::LEVEL), 1);
    for (const DemoNeighbour& who : DemoNeighbour::nearby())
        write(who.roleId(), who.name, who.level, who.sex);
    player.send(OpcodeTable::GC_SCENE_PLAYER_LIST, body);
}

// ---- Letters

void FriendsFeature::sendLetter(int kind) {
    const auto letter = std::ranges::find(LETTERS, kind, &Letter::kind);
    // An unknown kind throws before anything is sent.
    if (letter == LETTERS.end())
        throw DataError("there is no such letter");
    const DemoNeighbour& from = DemoNeighbour::nearby()[letter->from];
    const std::string id = from.roleId().toHexString();
    player.send(OpcodeTable::GC_MESSAGE_PROMPTS, ByteWriter()
                                                     .writeShort(1)
                                                     .writeUTF(letter->text)
                                                     .writeByte(kind)
                                                     .writeByte(kind)
                                                     .writeShort(2)
                                                     .writeUTF(id)
                                                     .writeUTF(id));
}

// One letter comes without being asked for.
void FriendsFeature::visit() {
    constexpr int FRIENDSHIP = 2, GUILD = 7, PRESENT = 11;
    if (player.ended())
        return visits_.stop();
    // The tick is used up all the same, so a letter that falls on it is not sent later.
    if (player.hearsNothing())
        return;
    const RightsFeature& rights = player.feature<RightsFeature>();
    // Each letter belongs to one tick and is skipped if its condition fails then. The neighbour
    // asked about here, index 4, has to be the sender of letter 2 in LETTERS, just as index 0
    // below is that of letter 11.
    if (visits_.ticks() == 1 && rights.isOpen(FunctionRightIds::FRIEND) && listOf(DemoNeighbour::nearby()[4]) == NONE)
        sendLetter(FRIENDSHIP);
    if (visits_.ticks() == 2 && rights.isOpen(FunctionRightIds::GUILD) &&
        player.feature<GuildFeature>().guildId().isZero())
        sendLetter(GUILD);
    if (visits_.ticks() == 3 && isFriend(DemoNeighbour::nearby()[0]))
        sendLetter(PRESENT);
}
