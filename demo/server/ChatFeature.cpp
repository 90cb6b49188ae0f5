/*
 * Fills the chat around one player with voices. A repeating timer steps through a fixed script of
 * city talk, and requests from the client bring answers from neighbours. What the player writes is
 * sent back to him at once, while the answer goes through soon() into a queue that act() empties
 * one entry per tick. All voices share the answer counters and the position in the script, and the
 * friends' block list silences a speaker in the script, in the guild and in replies.
 */
#include "demo/server/ChatFeature.h"

#include "demo/server/DemoItemKinds.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/FriendsFeature.h"
#include "demo/server/GuildFeature.h"
#include "demo/server/ItemsFeature.h"
#include "game/config/OpcodeTable.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

const DemoFeature::Listed<ChatFeature> chatFeature;

// For a guild line the place is taken modulo the size of the company, so a script written for two
// speakers also works in a larger guild.
struct Line {
    size_t who; // the place in the list of neighbours, or among those of the player's guild who are there
    std::string text;
    ChatFeature::Channel channel = ChatFeature::WORLD;
};

// The city's talk. "@1014" stands for a link to an item of the speaker.
const std::vector<Line> TALK = {
    {0, "Good morning, everybody! :wx"},
    {5, "Is it? I have only just turned over. :sj"},
    {6, "Look what I have won: @1014 :cy"},
    {1, "A fine piece. My best horse for it!"},
    {0, "Five of us against the boss tonight. Who comes along?", ChatFeature::GUILD},
    {1, "Count me in. I bring the oil. :ku", ChatFeature::GUILD},
    {2, "Whoever seeks a strategist, knock three times."},
    {4, "I have rice for two hundred, and nobody to eat with. :bz"},
    {7, "Lu Su, that is a diagnosis. Eat with friends."},
    {0, "The plum trees bloom at the ford. I am writing a song about them."},
    {3, "My crane has flown as far as the wall! :hx"},
    {6, "It has. It landed on my helmet. :jy"},
};

// A link to an item. The client asks about the item when the link is tapped.
std::string linkTo(const DemoNeighbour& owner, int kind) {
    // The link carries "number.kind", for example "6.1014" for kind 1014 of neighbour 6.
    // CG_GET_ITEMINFO takes the same text apart again, so both must keep the dot as separator.
    const DemoItemKind& item = DemoItemKind::all().at(kind);
    return "[l 2;" + std::to_string(owner.number) + "." + std::to_string(kind) + ";" + std::to_string(item.quality) +
           ";" + item.name + "]";
}

std::string withLinks(const DemoNeighbour& speaker, const std::string& text) {
    const size_t mark = text.find('@');
    if (mark == std::string::npos)
        return text;
    // Exactly four characters after the mark are taken as the item kind, so kinds in the script
    // need four digits. Only the first mark is looked up, and each repetition of that same mark
    // gets the same link.
    const std::string number = text.substr(mark + 1, 4);
    return replaceAll(text, "@" + number, linkTo(speaker, toInt(number)));
}

ByteWriter chatLine(int channel, const Long64& roleId, const std::string& name, const std::string& text) {
    ByteWriter line;
    line.writeByte(channel);
    roleId.write(line);
    return line.writeByte(0).writeUTF(name).writeUTF(text);
}

} // namespace

ChatFeature::ChatFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_CHAT_MSG, &ChatFeature::CG_CHAT_MSG);
    on(OpcodeTable::CG_PRIVATECHAT_PANEL, &ChatFeature::CG_PRIVATECHAT_PANEL);
    on(OpcodeTable::CG_PRIVATECHAT_MSG, &ChatFeature::CG_PRIVATECHAT_MSG);
    on(OpcodeTable::CG_REPORT_PLAYER, &ChatFeature::CG_REPORT_PLAYER);
    on(OpcodeTable::CG_GET_ITEMINFO, &ChatFeature::CG_GET_ITEMINFO);
    event("talk", &ChatFeature::talkOn);
    event("whisper", &ChatFeature::callPrivately);
}

// From here on talk() runs on each tick until it finds that the player has ended.
void ChatFeature::enter() {
    talking_.start();
}

// ---- What neighbours say

void ChatFeature::say(const DemoNeighbour& who, const std::string& text, Channel channel) {
    player.send(OpcodeTable::GC_CHAT_MSG, chatLine(channel, who.roleId(), who.name, withLinks(who, text)));
}

void ChatFeature::whisper(const DemoNeighbour& who, const std::string& text) {
    ByteWriter line;
    who.roleId().write(line);
    player.send(OpcodeTable::GC_PRIVATECHAT_MSG, line.writeUTF(who.name).writeUTF(text));
}

void ChatFeature::tell(const std::string& text) {
    player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(4));
}

// Each call says at most one line. While the player hears nothing the position stays where it is,
// so the script goes on later without a gap.
void ChatFeature::talk() {
    if (player.ended())
        return talking_.stop();
    if (player.hearsNothing())
        return;
    // A guild line needs somebody besides the player. The same test makes it certain that
    // guildMate() below returns a person and not null.
    const bool talksInGuild = player.feature<GuildFeature>().company().size() > 1;
    while (TALK[line_ % TALK.size()].channel == GUILD && !talksInGuild)
        ++line_;
    const Line& line = TALK[line_++ % TALK.size()];
    const DemoNeighbour& speaker = line.channel == GUILD ? *guildMate(line.who) : DemoNeighbour::nearby()[line.who];
    // The position has already moved on, so the line of a blocked speaker is dropped, not put off.
    if (!player.feature<FriendsFeature>().isBlocked(speaker))
        say(speaker, line.text, line.channel);
}

const DemoNeighbour* ChatFeature::guildMate(size_t number) const {
    const std::vector<const DemoNeighbour*> company = player.feature<GuildFeature>().company();
    return company.empty() ? nullptr : company[number % company.size()];
}

void ChatFeature::talkOn(int lines) {
    for (int i = 0; i < lines; ++i)
        talk();
}

void ChatFeature::callPrivately(int neighbour) {
    // Neighbours are numbered from 1, so number 1 is found at index 0.
    const DemoNeighbour& who = DemoNeighbour::all().at(size_t(neighbour - 1));
    whisper(who, "Hello, " + player.account->role + "! " + nextAnswer(who));
}

// A neighbour's count starts at 0 with his first answer and wraps around: with three answers the
// fourth call gives the first again. World, guild and private chat share this count. The list of
// answers must not be empty, since its size is the divisor.
std::string ChatFeature::nextAnswer(const DemoNeighbour& who) {
    return who.answers[answered_[who.number]++ % who.answers.size()];
}

// The answers come one after the other, as fast as people type.
void ChatFeature::soon(const std::function<void()>& action) {
    // A running timer is left alone. Starting it anew for each message could push the waiting
    // answers back.
    coming_.push_back(action);
    if (!acting_.running())
        acting_.start();
}

void ChatFeature::act() {
    // After the last action the timer ticks once more, finds the queue empty and stops until
    // soon() starts it again.
    if (coming_.empty() || player.ended())
        return acting_.stop();
    // The action is copied and removed before it runs, because pop_front() destroys the stored
    // one, and an action may itself call soon().
    const std::function<void()> next = coming_.front();
    coming_.pop_front();
    next();
}

// ---- What the player says. It comes back to him, and whoever is named answers, or else somebody who feels like it.

void ChatFeature::CG_CHAT_MSG(ByteReader& body) {
    const int channel = body.readByte();
    const std::string text = body.readUTF();
    // Checked before the echo, so a player without a guild sees only the refusal and not his own
    // line.
    if (channel == GUILD && player.feature<GuildFeature>().guildId().isZero())
        return tell("You are in no guild yet.");
    player.send(OpcodeTable::GC_CHAT_MSG, chatLine(channel, player.roleId(), player.account->role, text));
    if (channel == GUILD)
        return soon([this] {
            // The guild mate is chosen when the answer is due, not when it is queued, so the
            // company and the block list are those of that moment. The turn passes on even if the
            // chosen one is blocked.
            const DemoNeighbour* who = guildMate(guildAnswers_++);
            if (who && !player.feature<FriendsFeature>().isBlocked(*who))
                say(*who, nextAnswer(*who), GUILD);
        });
    const std::span<const DemoNeighbour> people = DemoNeighbour::nearby();
    // Somebody is picked by the current position in the script, unless the text names a person. If
    // it names several, the last one in the list of neighbours answers.
    const DemoNeighbour* speaker = &people[line_ % people.size()];
    for (const DemoNeighbour& person : people)
        if (hasPart(text, person.name))
            speaker = &person;
    if (!player.feature<FriendsFeature>().isBlocked(*speaker))
        soon([this, speaker, channel] { say(*speaker, nextAnswer(*speaker), Channel(channel)); });
}

// The role id is sent back as it came, and the figure travels as text, not as a number.
void ChatFeature::CG_PRIVATECHAT_PANEL(ByteReader& body) {
    const Long64 roleId = Long64::read(body);
    const DemoNeighbour* who = DemoNeighbour::find(roleId);
    if (!who)
        return tell("That player is not here.");
    ByteWriter panel;
    roleId.write(panel);
    panel.writeUTF(std::to_string(who->figure)).writeUTF(who->name).writeShort(who->level).writeByte(who->sex);
    player.send(OpcodeTable::GC_PRIVATECHAT_PANEL, panel);
}

void ChatFeature::CG_PRIVATECHAT_MSG(ByteReader& body) {
    const Long64 roleId = Long64::read(body);
    const std::string text = body.readUTF();
    const DemoNeighbour* who = DemoNeighbour::find(roleId);
    if (!who || player.feature<FriendsFeature>().isBlocked(*who))
        return tell("That player does not hear you.");
    // The echo carries the neighbour's role id but the player's name. whisper() sends the same id
    // with the neighbour's name, so both sides of a conversation share one id.
    ByteWriter line;
    roleId.write(line);
    player.send(OpcodeTable::GC_PRIVATECHAT_MSG, line.writeUTF(player.account->role).writeUTF(text));
    soon([this, who] { whisper(*who, nextAnswer(*who)); });
}

void ChatFeature::CG_REPORT_PLAYER(ByteReader& body) {
    // Role id and channel are not used, but they must be read to reach the text behind them. An
    // empty text gets no thanks.
    Long64::read(body);
    body.readByte(); // the channel
    if (!body.readUTF().empty())
        tell("Thank you. The governor will look into it.");
}

void ChatFeature::CG_GET_ITEMINFO(ByteReader& body) {
    const std::string link = body.readUTF();
    // "6.1014" gives neighbour 6 in front and kind 1014 at the back. Both are checked before
    // anything is written, and the link itself is returned ahead of the description.
    const std::vector<std::string> parts = split(link, ".");
    const DemoNeighbour* owner = DemoNeighbour::find({7, uint32_t(toInt(parts.front()))});
    const int kind = toInt(parts.back());
    if (!owner || !DemoItemKind::all().contains(kind))
        throw DataError("there is no item " + link);
    ByteWriter item;
    ItemsFeature::describe(item.writeUTF(link).writeUTF(owner->name), {.kind = kind, .level = 12, .id = kind});
    player.send(OpcodeTable::GC_ITEMINFO, item);
}
