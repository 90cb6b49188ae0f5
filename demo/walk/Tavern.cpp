#include "core/ui/core/StageLayers.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

using Keys = GamePropertyKeys;

int has(Walker& player, int property) {
    return player.server.player().feature<PlayerFeature>().has(property);
}

// A place in the tavern's window, where several things read the same.
Point inWindow(double x, double y) {
    return Walker::at((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0 + x,
                      (StageLayers::WIN_HEIGHT - StageLayers::WIN_HEIGHT_MIN) / 2.0 + y);
}

void enterTavern(Walker& player) {
    player.enterGame();
    player.pass(1);
    player.tapAt(player.at(-146, 80)); // the board of activities opens
    player.tap("top_tavern");
    player.see("The tea is on the house");
    player.see("Left today: 10");
    player.pass(0.5);
}

// The player drinks tea with three strangers, gives a feast, and finds them again where they have gone.
const Walk tavern("tavern", [](Walker& player) {
    enterTavern(player);
    player.picture("door");

    player.tap("tavern_startBtn");
    player.see("Jiang Wei");
    player.see("Left today: 9");
    player.pass(1);
    player.picture("guests");
    player.tap("Get to know");
    player.pass(1);
    player.picture("on-his-way");
    player.seeNoMore("Jiang Wei");
    const int coins = has(player, Keys::COIN);
    player.tap("Farewell");
    player.wait("the guest has paid for the meal", [&] { return has(player, Keys::COIN) == coins + 900; });
    player.tap("tavern_startBtn1");
    player.seeNoMore("Xu Huang");
    player.pass(3);

    player.tap("tavern_modelBtn2");
    player.see("Price: 50 gold");
    player.tap("tavern_startBtn");
    player.see("A feast costs 50 gold");
    player.picture("price");
    player.tap("Yes");
    player.see("Huang Yueying");
    player.loseLink();
    player.seeCity();
    player.tapAt(player.at(-146, 80));
    player.tap("top_tavern");
    player.see("Huang Yueying"); // he has paid for her
    player.pass(1);
    player.picture("feast");
    player.swipe(inWindow(400, 300), inWindow(250, 300));
    player.pass(1);
    player.picture("turned");
    player.tap("tavern_startBtn1");
    player.seeNoMore("Huang Yueying");
    player.pass(0.6);
    player.picture("all-at-once");
    player.pass(3);

    player.tap("tavern_bottomBtn1");
    player.see("Jiang Wei");
    player.pass(0.5);
    player.picture("generals");
});

// Teachers raise a general's values and leave; storytellers give him experience.
const Walk teachers("tavern-teachers", [](Walker& player) {
    enterTavern(player);
    player.tap("tavern_bottomBtn2");
    player.see("Teaches strength");
    player.pass(0.5);
    player.picture("teachers");

    const int coins = has(player, Keys::COIN);
    player.tap("big/12002"); // the player's own hero
    player.pass(0.5);
    player.picture("who-learns");
    player.tap("Guan Yu");
    player.see("Strength: 106");
    player.tapAt(inWindow(409, 150)); // the first teacher: his card lies open
    player.see("Strength: 107");
    player.pass(0.3);
    player.picture("learned");
    player.wait("it has cost its price", [&] { return has(player, Keys::COIN) == coins - 10'000; });

    player.tap("big/35033");
    player.see("Water Mirror");
    player.picture("team-skill");
    player.tap("All teach");
    player.see("Who shall teach?");
    player.tap("Strength");
    player.see("+1");
    player.picture("all");
    player.tap("Teach");
    player.tap("Yes");
    player.see("Strength: 108");
    player.close();
    player.tap("Send home");
    player.tap("Blue");
    player.picture("farewell");
    player.tap("Farewell");
    player.tap("Yes");
    player.pass(0.5);
    player.close();
    player.picture("left");
    player.close();

    player.tap("tavern_bottomBtn3");
    player.see("Gains experience");
    player.pass(0.5);
    player.picture("well");
    player.tapAt(inWindow(409, 150)); // the first storyteller
    player.wait("he has learned something", [&] { return player.server.player().number("learned 21001") == 500; });
    player.close();
    player.close();
    player.openFeature("toolbar_char");
    player.tap("Others");
    player.tap("Guan Yu");
    player.tap("Train");
    player.see("98+10"); // what he has learned, and what training adds
    player.picture("trained");
});

// Whoever has all of a set can invite another one.
const Walk collections("tavern-friends", [](Walker& player) {
    enterTavern(player);
    player.tap("tavern_bottomBtn4");
    player.see("Invite");
    player.pass(0.5);
    player.tap("big/21001");
    player.see("Crescent Blade");
    player.picture("sets");
    player.tapAt(inWindow(414, 224)); // the first "Invite"
    player.see("From now on you ride together.");
    player.tap("big/21019");
    player.see("Oath of the Garden");
    player.pass(3);
    player.picture("invited");
});

} // namespace
