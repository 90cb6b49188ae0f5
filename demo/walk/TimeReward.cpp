#include "demo/walk/Walk.h"

namespace {

// The player looks at the reward for staying in the game, waits until it is due, and claims it.
const Walk timeReward("time-reward", [](Walker& player) {
    player.enterGame();
    player.tap("timeAward_topgrid");
    player.see("A gift for staying");
    player.see("00:4");
    player.picture("waiting");
    player.hold("item/chest_1");
    player.see("Something rattles in it.");
    player.letGo();
    player.see("Claim");
    player.pass(0.5);
    player.picture("due");
    player.close();
    player.pass(1);
    player.picture("button");
    player.tap("timeAward_topgrid");
    player.tap("Claim");
    player.see("You get Chest of the harbour, Spring water × 3");
    player.seeNoMore("A gift for staying");
    player.pass(1); // the button has gone to the end of its column
    player.swipe(player.at(-55, 420), player.at(-55, 200));
    player.see("04:5"); // until the next reward is due
    player.tap("timeAward_topgrid");
    player.see("item/silk_2");
    player.picture("next");
});

} // namespace
