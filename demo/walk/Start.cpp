#include "demo/walk/Walk.h"

namespace {

// From the icon to the start screen.
const Walk start("start", [](Walker &player) {
    player.start();
    player.see("Loading");
    player.picture("loading");
    player.seeNoMore("Loading");
    player.pass(2);
    player.picture("cards");
});

} // namespace
