#include "demo/server/RightsFeature.h"
#include "demo/walk/Walk.h"

namespace {

void openQuests(Walker& player) {
    for (int i = 0; i < 2 && !player.sees("top_dailyquest"); ++i) // the board opens, and then it scrolls
        player.swipe(player.at(-146, 80), player.at(-146, 400));
    player.tap("top_dailyquest");
    player.see("Done today");
}

// The player wants more stars, accepts a quest, does what it asks for and is rewarded.
const Walk dailyQuests("daily-quests", [](Walker& player) {
    player.enterGame();
    openQuests(player);
    player.see("A master's eye");
    player.picture("quests");
    player.tap("New stars");
    player.see("Draw new stars for 15 gold?");
    player.tap("Yes");
    player.see("Silver ore x4");
    player.see("Star iron x2");
    player.tap("On the road");
    player.see("Stages won: 0 of 4");
    player.tap("A master's eye");
    player.tap("Accept");
    player.see("A master's eye (accepted)");
    player.picture("accepted");
    player.tap("Trainings: 0 of 4"); // leads to where he can
    for (int i = 0; i < 4; ++i) {
        player.tap("Ask the shell");
        player.tap("No");
    }
    player.close();
    player.pass(1);
    player.picture("glows");
    openQuests(player);
    player.see("A master's eye (done)");
    player.picture("done");
    player.tap("Hand in");
    player.see("1/10");
    player.seeNoMore("(done)");
    player.picture("rewarded");

    player.tap("An open hand");
    player.tap("Accept");
    player.tap("Finish now");
    player.see("Finish the quest at once for 20 gold?");
    player.tap("Yes");
    player.see("2/10");
});

// Whoever has not come so far has five stars, and can buy all of them at once.
const Walk firstQuests("daily-quests-first", [](Walker& player) {
    player.server.firstLevel = 12;
    player.enterGame();
    openQuests(player);
    player.picture("quests");
    player.tap("All stars");
    player.see("Give all quests their five stars for");
    player.tap("Yes");
    player.see("Silver ore x5");
    player.tap("All stars");
    player.see("They have all their stars already.");
    player.picture("full");
});

} // namespace
