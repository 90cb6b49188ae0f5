#include "demo/walk/Walk.h"

namespace {

// The hero practises until he moves; left alone for five minutes, he begins by himself.
const Walk practice("practice", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_practise");
    player.see("Experience +0");
    player.pass(21);
    player.see("Experience +48");
    player.picture("practising");
    player.tap("smithy");
    player.seeNoMore("Experience");
    player.pass(4);
    player.close();

    player.pass(301);
    player.see("Experience +");
    player.server.happen("tired");
    player.pass(5);
    player.see("Experience +");
    player.picture("tired");
    player.tap("townhall");
    player.seeNoMore("Experience +");
});

} // namespace
