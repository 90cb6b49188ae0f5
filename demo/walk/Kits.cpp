#include "demo/walk/Walk.h"

namespace {

// The strategist's silk bags: the player looks what is in them, does what the newest asks, and gets its items.
const Walk kits("kits", [](Walker& player) {
    player.enterGame();
    player.tap("kits_icon");
    player.see("There will be fog");
    player.pass(1);
    player.picture("begun");
    player.tap("The second bag");
    player.see("Strike where nobody waits");
    player.picture("older-one");
    player.close();
    player.server.happen("strategy");
    player.pass(1);
    player.picture("button");
    player.tap("kits_icon");
    player.see("done!");
    player.see("There will be fog");
    player.pass(1);
    player.picture("done");
    player.tap("Claim");
    player.see("You get Pill of the tiger");
    player.see("The fifth bag");
    player.pass(1);
    player.picture("next");
});

} // namespace
