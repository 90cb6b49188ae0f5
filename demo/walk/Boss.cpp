#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"

namespace {

void visit(Walker& player) {
    player.tap("top_active");
    player.see("The Great Beast at dusk");
    player.pass(1);
    player.tap("Take part");
    player.see("Qilin of the Deep");
}

// The player waits with all others until the beast wakes, inspires his men, and strikes it. He pays for less rest,
// looks who has done most, and when the beast has no life left, his last blow ends it.
const Walk boss("boss", [](Walker& player) {
    player.enterGame();
    visit(player);
    player.pass(2);
    player.picture("it-sleeps");
    player.tap("campboss_experience");
    player.see("Your men cheer!");
    player.pass(0.3);
    player.picture("speech");
    player.tap("toolbar_deploy");
    player.pass(1);
    player.picture("battle-line");
    player.close();
    player.tap("campboss_ingot");
    player.see("Pour it?");
    player.pass(0.5);
    player.picture("wine");
    player.tap("Yes");
    player.see("+30%");
    player.pass(9);
    player.picture("it-wakes");
    player.tap("campboss_rebirth");
    player.tap("Yes");
    player.see("Your men are not tired.");
    player.pass(0.5);
    player.tap("OK");
    player.film("others-strike", {100, 60, 760, 460}, 12, 0.3);
    player.tap("beast_pine");
    player.pass(2);
    player.tap("beast_lair");
    player.pass(1);
    player.picture("attack");
    player.pass(5);
    player.picture("battle");
    player.see("Prestige +45"); // also for a defeat
    player.leaveBattle();
    player.see("Your men rest");
    player.pass(1);
    player.picture("rest");
    player.tap("campboss_lijifuhuo");
    player.pass(0.5);
    player.picture("less-rest");
    player.tap("Yes");
    player.seeNoMore("Your men rest");
    player.tap("beast_lair");
    player.leaveBattle();
    player.see("Your men rest");
    player.tap("campboss_rebirth");
    player.see("Rise from the ashes for 30 gold?");
    player.pass(0.5);
    player.picture("rebirth");
    player.tap("Yes");
    player.seeNoMore("Your men rest");
    player.tap("You:");
    player.see("Who has struck the beast");
    player.pass(1);
    player.picture("damage");
    player.tap("component_btn_return");
    player.seeNoMore("Who has struck the beast");
    player.server.happen("beast-weak");
    player.tap("beast_lair");
    player.leaveBattle();
    player.see("has fallen");
    player.seeCity();
    player.picture("fallen");
});

// The link is lost while the hero runs to strike. After the next login the beast is as new, and his men are as brave
// until midnight.
const Walk lostLink("boss-lost-link", [](Walker& player) {
    player.enterGame();
    visit(player);
    player.tap("campboss_experience");
    player.see("+10%");
    player.pass(10);
    player.tap("beast_lair");
    player.pass(0.5);
    player.loseLink();
    player.seeCity();
    player.pass(10);
    player.picture("city");
    if (player.sees("Qilin of the Deep"))
        throw std::runtime_error("the beast is still there");
    visit(player);
    player.see("It sleeps");
    player.see("+10%");
    player.pass(1);
    player.picture("next");
    player.server.player().number("day") = 0; // midnight
    player.loseLink();
    player.seeCity();
    visit(player);
    player.see("+0%");
    player.server.happen("beast-gone");
    player.seeCity();
});

// Whoever wants to go is let go, also by a server that says nothing to it.
const Walk leaving("boss-left", [](Walker& player) {
    player.enterGame();
    visit(player);
    player.pass(1);
    player.close();
    player.seeCity();
    visit(player);
    player.pass(1);
    player.server.behave("1100", DemoManner::SILENT);
    player.close();
    player.seeCity();
});

} // namespace
