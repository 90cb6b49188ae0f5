/*
 * Plays the hunt for beasts on its map, first greeting by greeting and then as a long trip that
 * greets many at once. Both walks reach the map through goHunting. The first one uses up tokens,
 * gold and coins as it goes, so its steps build on each other, and it ends where the coins run
 * out.
 */
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

void goHunting(Walker& player) {
    player.enterGame();
    // The icon may be in view at once, and then nothing is swiped. Four tries are the limit, and
    // the tap below has to find it.
    for (int i = 0; i < 4 && !player.sees("top_eudemon"); ++i) // the board opens, and then it scrolls
        player.swipe(player.at(-146, 80), player.at(-146, 400));
    player.tap("top_eudemon");
    player.tap("Go hunting");
    player.see("a common beast");
    player.pass(1);
}

// The player greets beasts on the map, and one of them comes along.
const Walk hunt("eudemon-hunt", [](Walker& player) {
    goHunting(player);
    player.picture("map");
    player.tap("Greet");
    player.film("token", {0, 60, 960, 440}, 12, 0.08);
    player.pass(1);
    player.picture("greeted");
    player.tap("Greet ten");
    player.see("Greet ten beasts");
    player.tap("Yes");
    player.pass(0.7);
    player.picture("flying");
    player.pass(2);
    player.picture("ten");

    // Holding shows the way, while a short tap on the same lock asks whether to close it.
    player.hold("eudemon_pathLock");
    player.picture("way");
    player.letGo();
    player.tap("eudemon_pathLock");
    player.see("Close this way for 10 gold?");
    player.picture("lock");
    player.tap("Yes");
    player.pass(0.5);
    player.picture("locked");

    player.tap("Invite it");
    player.see("for one token of each place");
    player.tap("Yes");
    player.pass(1);
    player.picture("friend");
    player.close();
    player.tap("3"); // tokens of the pixiu
    player.see("Spare tokens of place 11");
    player.picture("spares");
    player.tap("Yes");
    player.tap("Give spares");
    player.see("Change all spare tokens");
    player.tap("Yes");
    player.pass(1);
    player.picture("souls");

    // Adds the difference, so that he has exactly 30000 whatever the hunt has cost: from 50000 the
    // change is -20000. This comes last, as the steps before it need their coins.
    PlayerFeature& role = player.server.player().feature<PlayerFeature>();
    role.change(GamePropertyKeys::COIN, 30'000 - role.has(GamePropertyKeys::COIN));
    player.tap("Greet ten"); // he gets as far as his coins
    player.tap("Yes");
    player.see("You have not enough coins for presents.");
});

// The first tap on 10 beasts unfolds the choice, and 20 is then picked from it. The report must
// name the new number, not the one shown at first.
const Walk quickHunt("eudemon-hunt-quick", [](Walker& player) {
    goHunting(player);
    player.tap("Long trip");
    player.see("10 beasts");
    player.pass(0.5);
    player.picture("choice");
    player.tap("10 beasts");
    player.pass(0.3);
    player.picture("open");
    player.tap("20 beasts");
    player.tap("eudemon_quickBtn");
    player.see("You have greeted 20 beasts.");
    player.picture("back");
    player.pass(0.5); // to read it
    player.tap("OK");
    player.close();
    player.pass(0.5);
    player.picture("found");
});

} // namespace
