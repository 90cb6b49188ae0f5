#include "demo/walk/Walk.h"

namespace {

void choose(Walker& player) {
    player.start();
    player.tap("text_login");
    player.tap("River Lands - S12-Peach Garden");
    player.see("Northern Plains");
    player.pass(1);
    player.picture("servers");

    player.tap("Enter"); // with nothing chosen, all stays as it is
    player.see("River Lands - S12-Peach Garden");

    player.tap("River Lands - S12-Peach Garden");
    player.tap("Northern Plains");
    player.tap("S26-Winter Pass");
    player.picture("chosen");
    player.tap("Enter");
    player.see("Northern Plains - S26-Winter Pass");

    player.server.behave("servers/river.xml", DemoManner::REFUSES);
    player.tap("Northern Plains - S26-Winter Pass");
    player.tap("River Lands");
    player.see("No servers.");
    player.picture("unreachable");
    player.tap("Northern Plains");
    player.tap("S25-Iron Bridge");
    player.tap("Enter");
    player.see("Northern Plains - S25-Iron Bridge");

    player.tap("Back"); // to the cards, which name it too
    player.see("S25-Iron Bridge");
    player.pass(2);
    player.picture("cards");
}

// A player chooses his region and server; one region does not answer.
const Walk servers("servers", choose);

} // namespace
