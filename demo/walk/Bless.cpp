/*
 * Burns one stick of incense, then ten, and then begins an offering for which the sticks do not
 * suffice. The bags are filled at the start so that the first two cost no gold and the third has
 * to ask for it.
 */
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

constexpr int INCENSE = 2071;

// The player burns a stick of incense, and then ten at once, wherever they lie; for the last ones he pays.
const Walk bless("bless", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    // Twelve sticks leave one bag and twelve go into the other. After one and ten a single stick
    // is left, too few for the third offering.
    items.takeKind(BagPackIds::PRIM, INCENSE, 12);
    items.give(BagPackIds::STORE, INCENSE, 12);
    const int& gold = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::YUANBAO);
    const int before = gold;
    player.tapAt(player.at(-146, 10));
    player.pass(0.5);
    player.swipe(player.at(-146, 360), player.at(-146, 120));
    player.pass(1);
    player.tap("top_bless");
    player.see("Blessings today");
    player.pass(1);
    player.picture("shrine");
    player.hold("item/potion_0");
    player.see("Cool and clear");
    player.letGo();
    player.tap("Cai Yan"); // who is in the news
    player.see("Add as friend");
    player.picture("who-was-blessed");
    player.tapAt(player.at(30, 300));
    player.seeNoMore("Add as friend");
    player.tap("bless_incense1");
    player.see("It takes 1");
    player.pass(0.5);
    player.picture("question");
    player.tap("Yes");
    player.see("Blessings: 1");
    player.pass(0.3);
    player.picture("one");
    player.tap("bless_incense2");
    player.see("It takes 10");
    player.pass(0.5);
    player.tap("Yes");
    player.see("Sapphire");
    // Compared with the amount from the start only after both offerings, so one check covers all
    // eleven sticks.
    player.wait("it has cost no gold", [&] { return gold == before; });
    player.pass(0.3);
    player.picture("ten");
    player.tap("VIP6");
    player.pass(0.5);
    player.picture("gifts-of-vip");
    player.tap("bless_incense3");
    player.see("gold for the rest?");
    player.pass(0.5);
    player.picture("too-little-incense");
    player.tap("No");
    player.close();
    player.seeCity();
});

} // namespace
