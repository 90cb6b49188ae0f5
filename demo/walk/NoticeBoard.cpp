#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"

namespace {

// The player takes the reward for the day and that for an event, and types the code of a gift.
const Walk noticeBoard("notice-board", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    player.picture("light");
    player.tap("top_notice");
    player.see("Day 4");
    player.pass(0.5);
    player.picture("days");
    player.tap("Tap to take it");
    player.see("You have received: Day 3");
    player.picture("taken");
    player.seeNoMore("Tap to take it");
    player.tap("Gifts");
    player.see("Feast of Lanterns");
    player.seeNoMore("You have received: Day 3");
    player.picture("rewards");
    player.tap("Tap to take it");
    player.see("You have received");
    player.picture("received");
    player.fill("The code of a gift", " peach garden ");
    player.pass(2);
    player.picture("code");
    player.tap("Get it");
    player.see("You get ");
    player.picture("gift");
    player.close();
    player.seeNoMore("Feast of Lanterns");
});

// Whoever has risen high enough meanwhile is rewarded at once.
const Walk earned("notice-board-earned", [](Walker& player) {
    player.server.firstLevel = 9;
    player.enterGame();
    player.server.happen("rise");
    player.pass(11);
    player.tap("top_notice");
    player.tap("Gifts");
    player.tap("First steps");
    player.see("You have received: First steps");
});

// While a day waits for him, the board opens after each login of an evening.
const Walk openBoard("notice-board-opens", [](Walker& player) {
    player.enterGame();
    player.server.happen("day");
    for (int login = 0; login < 2; ++login) {
        player.loseLink();
        player.see("Day 4");
        player.pass(0.5);
        player.picture("days");
    }
    player.tap("Tap to take it");
    player.see("You have received: Day 3");
    player.loseLink();
    player.seeCity();
    player.pass(2);
    if (player.sees("Day 4"))
        throw std::runtime_error("the board opens for nothing");
    player.server.player().number("day") = 0; // midnight
    player.pass(60);
    player.tap("top_notice");
    player.tap("Days");
    player.tap("Tap to take it");
    player.see("You have received: Day 4");
});

} // namespace
