#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

namespace {

void openActivities(Walker& player) {
    for (int i = 0; i < 3 && !player.sees("top_guild"); ++i) // the board opens, and then it scrolls
        player.swipe(player.at(-146, 80), player.at(-146, 400));
    player.tap("top_guild");
    player.see("Beast of the guild");
    player.pass(0.5);
}

// Seven of the guild hold off a demon.
const Walk stars("guild-stars", [](Walker& player) {
    player.enterGame();
    player.server.happen("guild 0");
    openActivities(player);
    player.picture("activities");
    player.tap("Hold it off");
    player.see("Free seats: 4");
    player.pass(0.5);
    player.picture("a-free-seat");
    const std::string sitting = std::to_string(OpcodeTable::CG_JOIN_BLOCKADE_DEMON);
    player.server.behave(sitting, DemoManner::SLOW);
    player.tap("Sit down");
    player.tap("Sit down"); // he has one seat all the same
    player.see("Free seats: 3");
    player.server.behave(sitting, DemoManner::GOOD);
    player.pass(0.5);
    player.picture("seated");
    player.tap("Call all");
    player.see("Yan Yan");
    player.see("helps");
    player.pass(3);
    PlayerFeature& role = player.server.player().feature<PlayerFeature>();
    role.change(GamePropertyKeys::YUANBAO, -role.has(GamePropertyKeys::YUANBAO)); // gold that was a gift is as good
    player.tap("Call");
    player.see("for 50 gold?");
    player.pass(0.5);
    player.picture("question");
    player.tap("Yes");
    player.see("All seven stars shine.");
    player.pass(0.5);
    player.picture("all-seven");
    player.tap("OK");
    player.seeNoMore("Star elder");
    constexpr int OIL = 2072;
    player.wait("he has seven flasks of oil",
                [&] { return player.server.player().feature<ItemsFeature>().count(BagPackIds::PRIM, OIL) == 7; });
});

// The chair chooses when the beast is hunted. One of the two hours of this week has passed.
const Walk beast("guild-beast", [](Walker& player) {
    player.enterGame();
    player.server.happen("guild 2");
    openActivities(player);
    player.tap("When?");
    player.see("This week, Monday 21:00");
    player.pass(0.5);
    player.picture("hours");
    player.tap("Confirm");
    player.see("Choose two times.");
    player.tap("This week, Saturday 22:00");
    player.pass(3);
    player.picture("chosen");
    player.tap("Confirm");
    player.seeNoMore("This week, Monday 21:00");
    player.see("The guild knows when it will hunt.");
});

void openTree(Walker& player) {
    player.enterGame();
    player.server.happen("guild 0");
    openActivities(player);
    player.tap("guild_tree");
    player.tap("Water");
}

// A tree full of coins.
const Walk tree("guild-tree", [](Walker& player) {
    openTree(player);
    player.see("23/40");
    player.pass(0.5);
    player.picture("the-tree");
    player.tap("Water it");
    player.see("24/40");
    player.hold("Pick up");
    player.see("It does not bear yet.");
    player.pass(0.5);
    player.picture("not-yet");
    player.letGo();
    player.tap("Who?");
    player.see("They have watered the tree");
    player.pass(0.5);
    player.picture("who");
    player.close();
    player.pass(2);
    player.picture("harvest");
    player.pass(5);
    player.tap("Pick up");
    player.pass(0.5);
    player.picture("coins");
    player.hold("Pick up");
    player.see("You have picked up your coins.");
    player.letGo();
    player.server.happen("expelled"); // the tree is the guild's
    player.seeNoMore("Pick up");
});

// Whoever picks up his coins after midnight can water the tree again, and whoever leaves the guild sees no more of it.
const Walk lateForTree("guild-tree-late", [](Walker& player) {
    openTree(player);
    player.tap("Water it");
    player.pass(4);
    player.server.player().number("day") = 0; // midnight
    player.pass(60);
    player.tap("Pick up");
    player.see("23/40");
    player.tap("Water it");
    player.see("24/40");
    player.server.happen("expelled");
    player.pass(25);
    if (player.sees("Money tree"))
        throw std::runtime_error("the tree of his former guild opens");
});

} // namespace
