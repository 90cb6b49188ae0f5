#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"

namespace {

void enter(Walker& player) {
    player.tap("top_active");
    player.see("Battle of the Camps");
    player.pass(1);
    player.tap("Take part");
    player.see("Time left");
    player.pass(1);
}

// The player joins the battle of the camps, fights, lets his men fight on by themselves and stops them, looks who is
// there, and leaves.
const Walk camp("camp", [](Walker& player) {
    player.enterGame();
    player.server.happen("hour 21");
    enter(player);
    player.pass(14);
    player.picture("camp");
    player.tap("Lady Huang"); // in the log
    player.see("Private chat");
    player.pass(0.5);
    player.picture("a-fighter");
    player.tap("Copy the name");
    player.seeNoMore("Private chat");
    player.tap("campboss_experience");
    player.pass(1);
    player.tap("campboss_experience");
    player.see("Your men are not moved.");
    player.pass(0.5);
    player.picture("speech");
    player.tap("campboss_start");
    player.see("campboss_stop");
    player.picture("waits");
    player.pass(8);
    player.picture("fight");
    player.leaveBattle();
    player.see("campboss_start");
    player.tap("My");
    player.pass(1);
    player.picture("my-fights");
    player.tap("Fight on");
    player.see("campboss_stop");
    player.tap("Rest now");
    player.see("campboss_start");
    player.tap("campboss_battleList");
    player.pass(1);
    player.picture("who-fights");
    player.close();
    player.pass(1);
    player.close();
    player.seeCity();
});

// The battle of the camps ends while the player fights: he sees his fight to its end, and is in the city then.
const Walk end("camp-over", [](Walker& player) {
    player.enterGame();
    player.server.happen("hour 21");
    enter(player);
    player.tap("campboss_start");
    player.see("battle_txt_btn_skip_up");
    player.server.happen("camps-over");
    player.pass(1);
    player.picture("last-fight");
    player.leaveBattle();
    player.seeCity();
    player.picture("over");
    player.server.happen("hour 21");
    enter(player);
    player.tap("campboss_start");
    player.leaveBattle();
    player.see("Won 1"); // and he is still there
});

// Whoever loses is consoled, with what the others read.
const Walk defeat("camp-defeat", [](Walker& player) {
    player.server.firstLevel = 30;
    player.enterGame();
    player.server.happen("hour 21");
    enter(player);
    const int& coins = player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::COIN);
    const int before = coins;
    player.tap("campboss_start");
    player.leaveBattle();
    player.see("is consoled: 3 prestige, 400 coins");
    player.wait("he has 400 coins more", [&] { return coins == before + 400; });
});

// The link is lost while his men fight on by themselves. They have gone home when he comes back.
const Walk lostLink("camp-lost-link", [](Walker& player) {
    player.enterGame();
    player.server.happen("hour 21");
    enter(player);
    player.tap("Fight on");
    player.see("campboss_stop");
    player.loseLink();
    player.seeCity();
    player.server.happen("hour 21");
    player.pass(10);
    player.seeCity();
    enter(player);
    player.see("Fight on");
    player.picture("next");
});

} // namespace
