#include "demo/walk/Walk.h"

namespace {

// Festivals have come back: the player looks what they are about, and takes a gift.
const Walk newActivities("new-activities", [](Walker& player) {
    player.enterGame();
    player.server.happen("festival");
    player.see("The streets of Luoyang");
    player.pass(1);
    player.picture("lanterns");
    player.tap("Claim");
    player.see("Claimed");
    player.picture("claimed");
    player.tap("Dragon Boat Days");
    player.see("Drums sound over the river");
    player.pass(1);
    player.picture("boats");
    player.tap("Harvest Moon");
    player.see("Nothing to do but to look up");
    player.pass(1);
    player.picture("moon");
    player.tap("Lantern Festival");
    player.see("Claimed");
});

} // namespace
