/*
 * Two walks deal with gems. In the first the hero's horse gets a new socket and two gems, and one
 * gem is taken out again; in the second gems are merged and transferred into another kind. Both
 * scroll the bag with `scrollToGems` before they touch a gem. What the screen says is compared
 * with the stones, life and item counts on the server.
 */
#include "demo/server/DemoItemKinds.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/BagPackIds.h"

namespace {

// Down to the gems, past what else is in the bag.
void scrollToGems(Walker& player) {
    player.swipe({700, 400}, {700, 310});
    player.see("item/gem_3");
    player.pass(1);
}

// The hero's horse gets a socket and gems, which completes a set; then one is taken out again.
const Walk gems("gems", [](Walker& player) {
    player.enterGame();
    // Stays bound to the server's number, so that the wait after the "No" sees any change.
    const int& stones = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::JEWEL_SLOT_STONE);
    const int before = stones;
    player.openFeature("toolbar_gem");
    player.see("Opening stones");
    player.picture("page");
    player.tap("horse_3");
    player.see("Gems of the sky");
    player.picture("horse-on-its-way");
    player.pass(1.2);
    player.picture("sockets");

    player.tap("slot 14:1");
    player.see("5 opening stones");
    player.picture("price-of-a-socket");
    player.tap("No");
    player.pass(1);
    player.wait("saying no has cost nothing", [&] { return stones == before; });
    player.tap("slot 14:1");
    player.tap("Yes");
    // The socket costs 5 stones, so 15 left means that he started with 20.
    player.see("Opening stones: 15");
    player.picture("socket-opened");

    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    // Asks anew at each call how much life the hero's items give him. The value before has to be
    // taken while both gems are still in the bag.
    const auto life = [&] {
        return items.given(GeneralsFeature::idOf(GeneralsFeature::HERO), GamePropertyKeys::HP_MAX);
    };
    const int lifeBefore = life();
    scrollToGems(player);
    player.take("item/gem_1", "slot 14:0");
    player.picture("gem-on-its-way");
    player.letGo();
    player.pass(1);
    player.drag("item/gem_2", "slot 14:2");
    player.see("gem_inlay2"); // the set of the bamboo
    player.pass(1);
    player.picture("set-complete");
    // 45 + 70 + 100 + 250 makes 465 more than before. Comparing with `lifeBefore` leaves out what
    // his other items give.
    player.wait("the gems and the sets have given what they say",
                [&] { return life() == lifeBefore + 45 + 70 + 100 + 250; });
    player.film("set-shines", {320, 400, 160, 200});
    player.hold("gem_inlay2");
    player.see("Set of the bamboo");
    player.picture("set");
    player.tap("component_close_up2");
    player.seeNoMore("Set of the bamboo");

    player.doubleTap("slot 14:2");
    // Without this gem the set is no longer complete, so its sign has to go as well.
    player.seeNoMore("gem_inlay2");
    player.pass(1);
    player.picture("gem-taken-out");

    player.tap("big/12002");
    player.tap("Zhang Fei");
    player.seeNoMore("Zhuge Liang"); // the heads of all generals
    player.pass(1);
    player.picture("gems-of-a-general");
});

// Three gems become a better one, or one of another kind. Those in the vault count, too.
const Walk gemsMade("gems-made", [](Walker& player) {
    player.enterGame();
    ItemsFeature& items = player.server.player().feature<ItemsFeature>();
    // Three gems change from the bag to the vault, so their number stays the same but the merging
    // has to find some of them there.
    items.takeKind(BagPackIds::PRIM, DemoItemKind::gem(0, 1), 3);
    items.give(BagPackIds::STORE, DemoItemKind::gem(0, 1), 3);
    player.openFeature("toolbar_gem");
    scrollToGems(player);
    player.tap("item/gem_1");
    player.tap("Merge");
    player.see("Three of them become one Sapphire");
    // Asks for two instead of one, which takes six gems at three for each.
    player.tap("component_tree_PlusButton_light");
    player.picture("merge");
    player.tap("component_btn_up1");
    player.see("You get Sapphire × 2.");
    // The two new ones make five, so three were in the bag before.
    player.wait("he has two more sapphires",
                [&] { return items.count(BagPackIds::PRIM, DemoItemKind::gem(0, 2)) == 5; });
    player.pass(1);
    player.picture("merged");

    player.tap("item/gem_2");
    player.tap("Transfer");
    player.see("3 × Sapphire");
    player.picture("transfer");
    player.tap("River drop");
    player.see("Turquoise");
    player.picture("into-what");
    player.tap("Turquoise");
    player.tap("component_btn_up1");
    // Merging raised the second number of `gem` from 1 to 2. The transfer keeps that 2 and changes
    // the first number from 0 to 2, at the price of three sapphires for one turquoise.
    player.wait("he has a turquoise", [&] { return items.count(BagPackIds::PRIM, DemoItemKind::gem(2, 2)) == 1; });
    player.pass(1);
    player.picture("transferred");
});

} // namespace
