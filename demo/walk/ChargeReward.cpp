#include "demo/walk/Walk.h"

namespace {

// A player who has paid something looks through the rewards for it, and claims the first two.
const Walk chargeReward("charge-reward", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    player.picture("button");
    player.tap("top_rechargeicon");
    player.see("1/4");
    player.pass(1);
    player.picture("first");
    player.tap("Claim");
    player.see("2/4"); // the next tier shows at once
    player.pass(1);
    player.picture("second");
    player.tap("Claim");
    player.see("3/4");
    player.see("Not yet");
    player.server.happen("pay 7");
    player.see("1050");
    player.swipe({500, 300}, {700, 300});
    player.see("Claimed");
    player.swipe({700, 300}, {500, 300});
    player.see("3/4");
    player.see("Claim");
    player.pass(1);
    player.picture("third");
    player.tap("rechargeaward_chongzhiimg");
    player.see("Your rank");
});

} // namespace
