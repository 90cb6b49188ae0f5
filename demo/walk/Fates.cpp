/*
 * Four walks play through the fates: hunting them, selling and keeping them, wearing them, and
 * trading debris for a chosen one. They share `goHunting`, which enters the game and opens the
 * tower with its masters, so none of them can rely on what another has left behind on the screen.
 * Most checks read the screen, but the hunt also looks into the server's record of requests, and
 * the wearing of a fate is measured by the player's battle force.
 */
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

#include <algorithm>

namespace {

void goHunting(Walker& player) {
    player.enterGame();
    player.tap("tower");
    player.see("Xu Shao");
    player.pass(1);
}

// At the best master who is there. The others do not answer.
void huntOnce(Walker& player) {
    // Counts the recorded requests with opcode 1035. The total does not matter, just whether it
    // grows after a tap.
    const auto hunts = [&] { return std::ranges::count(player.server.talk, 1035, &DemoServer::Said::opcode); };
    const auto before = hunts();
    // Tries the masters from slot 4 down to slot 0. As soon as a tap has led to a request, the
    // count differs from `before` and the rest are passed over. This needs the request to be on
    // record when `tap` returns, or the next master would be tapped as well.
    for (const char* master : {"fateslot/4", "fateslot/3", "fateslot/2", "fateslot/1", "fateslot/0"})
        if (hunts() == before)
            player.tap(master);
}

// The player hunts until the star falls around which all others turn.
const Walk hunt("fates-hunt", [](Walker& player) {
    goHunting(player);
    player.picture("masters");
    player.hold("Xu Shao");
    player.see("He reads the stars");
    player.picture("price");
    player.letGo();
    player.tap("Xu Shao");
    player.see("You find");
    player.picture("found");
    player.pass(2.5);
    // Luck decides when the star falls, so there are at most 59 more hunts. The check after the
    // loop makes sure that it ended with the star and not with the limit.
    for (int hunts = 1; hunts < 60 && !player.sees("Pole Star"); ++hunts) {
        huntOnce(player);
        player.pass(0.5);
        // Selling after hunts 6, 12, 18 and so on keeps room for new fates.
        if (hunts % 6 == 0)
            player.tap("fateslot_sell");
        // The question comes up just when something good would be sold, so it is answered if it is
        // there and not waited for.
        if (player.sees("good fates among them"))
            player.tap("Yes");
    }
    player.see("Pole Star");
    player.pass(2.5);
    player.picture("gold");
    player.tap("item/polestar_7"); // it becomes a light that flies to the others
    player.film("picked-up", {480, 60, 480, 580}, 12, 0.12);
    player.seeNoMore("Pole Star");
});

// Cinders are sold, debris is kept for later, and a master comes when he is called.
const Walk ground("fates-ground", [](Walker& player) {
    goHunting(player);
    // The server is told which fates to hand out, so that the names tapped below do not depend on
    // luck.
    for (const char* fate : {"fate 4001", "fate 80050", "fate 4002", "fate 4022", "fate 4041"})
        player.server.happen(fate);
    player.see("Horn");
    player.tap("Cinder");
    player.see("+200 coins");
    player.picture("sold");
    player.tap("Debris");
    player.see("255");
    // A single fate goes with one tap, but selling all asks first when there are good ones among
    // them. The Ash must be gone after the yes.
    player.tap("fateslot_sell");
    player.see("There are good fates among them.");
    player.picture("sell-all");
    player.tap("Yes");
    player.seeNoMore("Ash");
    player.tap("Call");
    player.see("Call a great master");
    player.picture("call");
    player.tap("Yes");
    player.see("2");
    player.tap("fateslot_autoDiscover");
    player.see("You find");
    player.pass(1.2);
    player.picture("auto");
    player.tap("fateslot_pick");
    player.see("Your bag for fates is full.");
    player.pass(3);
    player.close();
    player.seeCity();
});

// A general gets his fates, one swallows another, and the bag becomes larger.
const Walk worn("fates-worn", [](Walker& player) {
    goHunting(player);
    player.tap("fateslot_bag");
    player.see("Zhao Yun, level 45");
    player.pass(1);
    player.picture("window");
    player.hold("slot 6:0");
    player.see("Lv 3");
    player.picture("tip");
    player.letGo();
    // A reference, so that it follows the server's number, while `before` keeps the old value.
    // With a copy the wait below could never end well.
    const int& force = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::BATTLE_FORCE);
    const int before = force;
    player.doubleTap("slot 5:0"); // worn
    player.wait("it makes him stronger", [&] { return force > before; });
    player.pass(0.5);
    player.drag("slot 5:1", "slot 6:0");
    player.see("swallows");
    player.picture("swallow");
    player.tap("Yes");
    player.pass(1);
    player.picture("grown");
    player.tap("slot 5:5");
    player.see("Open the slots");
    player.tap("Yes");
    player.pass(0.5);
    player.picture("larger");
    player.tap("Choose");
    player.tap("Guan Yu");
    player.see("Guan Yu, level");
    player.pass(1);
    player.picture("another");
    player.tap("Merge all");
    player.see("Shall the best fate");
    player.tap("Yes");
    player.pass(1);
    player.tap("Hunt");
    player.seeNoMore("Merge all");
    player.tap("fateslot_bag"); // a second time
    player.see("npcHead/body/120020");
    player.hold("slot 6:3");
    player.see("This place opens when the general is level 50.");
    player.letGo();
    // Five rises, for 45 up to 49, take the general from the level 45 seen at the start to the 50
    // that the slot asks for.
    for (int level = 45; level < 50; ++level)
        player.server.happen("rise");
    player.hold("slot 6:3");
    // Gives the tip time to appear. Without the pause its absence would prove little.
    player.pass(1);
    player.seeNoMore("This place opens");
});

// What falls to pieces becomes the fate of one's choice.
const Walk debris("fates-debris", [](Walker& player) {
    goHunting(player);
    player.tap("fateslot_exchange");
    player.see("Pole Star");
    player.pass(1);
    player.picture("offers");
    player.tap("Bow");
    player.picture("chosen");
    player.hold("Bow");
    player.see("It costs 180");
    player.letGo();
    player.tap("Trade");
    player.see("Trade 180 star debris");
    player.picture("question");
    player.tap("Yes");
    player.see("Bow is yours.");
    // After paying 180 he should have 60 left, which means that he came with 240.
    player.see("60");
    player.pass(0.5);
    player.picture("traded");
});

} // namespace
