#include "demo/walk/Walk.h"
#include "game/features/notices/NewsBox.h"

namespace {

void openRiver(Walker& player) {
    player.openActivity("top_convoy");
    player.see("Crossings left");
    player.pass(1);
}

// The player looks at the boats on the river and stops one; then he refits his own, has it guarded and sends it off,
// and pays for a good wind.
const Walk convoy("convoy", [](Walker& player) {
    player.enterGame();
    openRiver(player);
    player.picture("river");
    player.server.happen("patrol");
    player.hold("Lu Su");
    player.see("You could get");
    player.picture("a-boat");
    player.letGo();
    player.tap("convoy_enemiesIcon");
    player.pass(1);
    player.picture("an-enemy");

    player.tap("Send a boat");
    player.see("This is your boat");
    player.pass(1);
    player.picture("preparation");
    player.tap("convoy_ingotBtn");
    player.see("Refit the boat for 10 gold?");
    player.tap("Yes");
    player.pass(1);
    player.picture("refit");
    player.pass(3);
    player.picture("refitted");
    player.tap("Next");
    player.see("Who shall guard it?");
    player.tap("convoy_zhanjianBg");
    player.see("has time");
    player.picture("friends");
    player.tap("Cai Yan");
    player.see("Waiting for Cai Yan");
    player.picture("asked");
    player.seeNoMore("Waiting for Cai Yan");
    player.tap("Set sail");
    player.see("Your boat lands in");
    player.pass(1);
    player.picture("on-its-way");
    player.tap("Faster");
    player.see("for 100 gold?");
    player.tap("Yes");
    player.see("Your boat lands in 04");

    player.tap("Stop it");
    player.see("Stop the boat of");
    player.pass(0.5);
    player.tap("Yes");
    player.pass(4);
    player.picture("battle");
    player.leaveBattle();
    player.see("Your men rest");
    player.pass(1);
    player.picture("stopped");
    player.tap("Stop it");
    player.see("gold?");
    player.tap("No");
    player.close();
    player.seeCity();
});

// The link is lost while his boat is on its way. After the next login it still is, and nothing else is left of the last
// visit.
const Walk lostRiver("convoy-lost", [](Walker& player) {
    player.enterGame();
    openRiver(player);
    player.server.happen("patrol");
    player.tap("Send a boat");
    player.tap("Next");
    player.tap("Set sail");
    player.see("Your boat lands in");
    player.tap("Land now");
    player.see("Land at once for 100 gold?");
    player.loseLink();
    player.seeCity();
    player.pass(1);
    NewsBox::clear(); // its advice for guests lies on the board
    openRiver(player);
    player.see("Your boat lands in");
    player.picture("clean");
    if (player.sees("Land at once for 100 gold?") || player.sees("convoy_military"))
        throw std::runtime_error("something is left of the last visit");
    player.tap("Land now");
    player.tap("Yes");
    player.see("all goods are dry");
    player.close();
    player.seeCity();
});

} // namespace
