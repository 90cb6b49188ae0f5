/*
 * Leads the player through a fixed chain of kits, one at a time, each with a goal and items as its
 * bonus. The index of the newest kit and its status are the state, both kept among the player's
 * numbers. The status climbs from BEGUN to DONE when the goal is met and to PAID when the client
 * claims the bonus, which opens the next kit.
 */
#include "demo/server/KitsFeature.h"

#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

namespace {

// These values go to the client as they are, in a byte.
enum Status { BEGUN = 1, DONE = 2, PAID = 3 };

struct Kit {
    const char *title, *goal, *story;
    std::vector<DemoItem> items;
};
// The order matters: the player's number holds an index into this list, and isFulfilled() picks
// the goal by the same index.
const std::vector<Kit> KITS = {
    {"The first bag",
     "Find your way through the city",
     "Zhuge Liang smiles behind his fan: \"Who knows every gate is never caught behind one.\"",
     {{2001, 5}}},
    {"The second bag",
     "Win a battle",
     "\"Strike where nobody waits for you, and the drums need not beat for long.\"",
     {{2010, 20}, {2012, 5}}},
    {"The third bag",
     "Befriend three generals",
     "\"One stick breaks. Bind three together, and they hold up a roof.\"",
     {{2004, 2}, {2011, 3}, {2070, 2}}},
    {"The fourth bag",
     "Borrow arrows at Red Cliffs",
     "\"There will be fog on the river in three days. Bring twenty boats, and a good cup of tea.\"",
     {{2003}, {2060, 2}, {2005}}},
    {"The fifth bag",
     "Wait for wind at Red Cliffs",
     "\"All is ready. Now we have only to wait for the wind.\"",
     {{2061, 2}}}};

const DemoFeature::Listed<KitsFeature> kitsFeature;

} // namespace

KitsFeature::KitsFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_KITS_BONUS, &KitsFeature::CG_KITS_BONUS);
    event("strategy", &KitsFeature::fulfil);
}

void KitsFeature::enter() {
    // Set without setStatus(), since the list sent below carries the status anyway.
    if (isFulfilled() && status() == BEGUN)
        status() = DONE;
    ByteWriter body;
    body.writeShort(newest() + 1);
    for (int kit = 0; kit <= newest(); ++kit)
        write(body, kit);
    player.send(OpcodeTable::GC_KITS_LIST, body);
}

// Counts from 0, while the client is told this plus one. One who is no beginner starts at 3, the
// fourth bag.
int& KitsFeature::newest() const {
    return player.number("kit", player.feature<PlayerFeature>().isBeginner() ? 0 : 3);
}

int& KitsFeature::status() const {
    return player.number("kit's status", BEGUN);
}

bool KitsFeature::isFulfilled() const {
    constexpr int FIRST_QUEST = 100001, FIRST_STAGE = 1001, STRAW_BOATS = 23001, ALTAR_OF_THE_WIND = 23004,
                  HANDED_IN = 2;
    switch (newest()) {
    case 0:
        return player.number("quest " + std::to_string(FIRST_QUEST)) == HANDED_IN;
    case 1:
        return player.number("stage " + std::to_string(FIRST_STAGE)) > 0;
    case 2:
        return player.feature<GeneralsFeature>().team().size() > 3; // with the hero
    case 3:
        return player.number("stage " + std::to_string(STRAW_BOATS)) > 0;
    default:
        return player.number("stage " + std::to_string(ALTAR_OF_THE_WIND)) > 0;
    }
}

void KitsFeature::check() {
    if (isFulfilled())
        fulfil();
}

// Only a kit still BEGUN moves on, so a repeated event cannot turn PAID back into DONE and pay
// twice.
void KitsFeature::fulfil() {
    if (status() == BEGUN)
        setStatus(DONE);
}

void KitsFeature::setStatus(int reached) {
    status() = reached;
    player.send(OpcodeTable::GC_KITS_STATUS, ByteWriter().writeInt(newest() + 1).writeByte(reached));
}

void KitsFeature::write(ByteWriter& body, int kit) const {
    const Kit& known = KITS[size_t(kit)];
    const std::string goal = std::string("<font color='#ffedc4'>") + known.goal +
                             "</font>"; // the client colours all of the line, and only the state shall be red
    body.writeInt(kit + 1).writeUTF(known.title).writeUTF(goal).writeUTF(known.story);
    // Kits before the newest count as paid, even those a player starting at index 3 never claimed.
    body.writeByte(kit == newest() ? status() : int(PAID)).writeShort(int(known.items.size()));
    for (const DemoItem& item : known.items)
        body.writeUTF(std::to_string(item.kind) + "=" + std::to_string(item.amount));
}

void KitsFeature::CG_KITS_BONUS(ByteReader&) {
    if (status() != DONE)
        return player.server.complain("no bonus bag can be claimed");
    player.feature<ItemsFeature>().present(KITS[size_t(newest())].items);
    // Must come before the step to the next kit, as the message names the newest one. The last kit
    // stays PAID.
    setStatus(PAID);
    if (newest() + 1 == int(KITS.size()))
        return;
    ++newest();
    status() = BEGUN;
    ByteWriter body;
    write(body, newest());
    player.send(OpcodeTable::GC_KITS_INFO, body);
    // The new goal may have been met long ago; its status then follows the kit's own message.
    check();
}
