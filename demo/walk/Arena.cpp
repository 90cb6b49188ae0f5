#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"
#include "game/features/dailyquest/DailyQuestConstants.h"

namespace {

// The player gets the prize for his rank and goes on to rise: he challenges somebody, beats him, and can see it again.
// He pays for less rest and for another challenge, and looks who is best.
const Walk arena("arena", [](Walker& player) {
    player.start();
    player.signUp();
    player.server.player().number("arena prize is due") = 0;
    player.pass(6);
    player.loseLink(); // it waits for him
    player.openActivity("top_gift");
    player.seeNoMore("top_gift");
    player.server.player().number("daily quest") = DailyQuestConstants::ARENA;
    player.openActivity("top_arena");
    player.see("Lu Su");
    player.pass(1);
    player.picture("arena");
    player.hold("Cai Yan");
    player.see("Rank 7 brings");
    player.picture("what-a-rank-brings");
    player.letGo();
    player.tap("Cai Yan");
    player.pass(3);
    player.picture("battle");
    player.leaveBattle();
    player.see("You beat Cai Yan");
    player.wait("the daily quest has heard of it",
                [&] { return player.server.player().number("daily quest's progress") == 1; });
    player.pass(1);
    player.picture("after-the-battle");
    player.tap("You beat Cai Yan");
    player.see("See this battle again?");
    player.picture("again");
    player.tap("No");
    player.tap("Lu Su");
    player.see("gold");
    player.picture("has-to-rest");
    player.pass(0.5);
    player.tap("Yes");
    player.see("Tap whom you want to challenge");
    player.server.happen("arena-tired");
    player.see("Enough for today");
    player.picture("enough");
    player.tap("Buy one");
    player.see("Buy another challenge for 2 gold?");
    player.pass(0.5);
    player.tap("Yes");
    player.see("You can challenge once more.");
    player.seeNoMore("You can challenge once more.");
    player.tap("arena_rankBtn");
    player.see("Hua Tuo");
    player.picture("ranking");
    player.hold("Hua Tuo");
    player.see("Add as friend");
    player.picture("menu");
    player.letGo();
    player.tap("Hua Tuo");
    player.seeNoMore("Hua Tuo");
    player.close();
    player.seeCity();
    player.server.player().number("arena rank") = 8;
    player.loseLink();
    player.openActivity("top_arena");
    player.see("Tap whom you want to challenge");
    player.seeNoMore("beat you"); // whoever has risen reads of no battle that he has not fought
    player.server.happen("arena-tired");
    player.see("Enough for today");
    player.server.player().number("day") = 0; // midnight
    player.pass(60);
    player.see("Challenges left: 10");
});

} // namespace
