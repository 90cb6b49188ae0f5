#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"

namespace {

// A guild is looked for, looked at and applied to.
const Walk search("guild-list", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_guild");
    player.see("Peach Garden");
    player.pass(0.5);
    player.picture("all");
    player.fill("Name of the guild", "ox");
    player.tap("guild_search");
    player.seeNoMore("Peach Garden");
    player.see("Wooden Ox");
    player.picture("found");
    player.tap("Wooden Ox");
    player.tap("Look");
    player.see("To whom it may concern");
    player.pass(0.5);
    player.picture("another-guild");
    player.tap("Huang Yueying, level");
    player.see("Private chat");
    player.picture("a-member");
    player.tap("Add as friend");
    player.see("Huang Yueying is your friend now.");
    player.tap("component_btn_return");

    player.see("Peach Garden");
    for (int i = 0; i < 12 && !player.sees("Show more"); ++i) {
        player.swipe(player.at(480, 560), player.at(480, 200));
        player.pass(1);
    }
    player.picture("the-end-of-a-page");
    player.tap("Show more");
    player.see("Jade Lantern");
    player.pass(0.5);
    player.picture("the-next-page");
    player.tap("Jade Lantern");
    player.tap("Apply");
    player.see("Withdraw");
    player.pass(0.5);
    player.picture("applied");
    player.tap("Only my applications");
    player.seeNoMore("Mi Zhu");
    player.see("Jade Lantern");
    player.pass(0.5);
    player.picture("my-applications");
    player.server.happen("accepted");
    player.see("Welcome to Jade Lantern!");
});

// Whoever finds no guild founds one.
const Walk found("guild-founded", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_guild");
    player.tap("Found one");
    player.see("What shall your guild be called?");
    player.pass(0.5);
    player.picture("a-name");
    player.tap("Found it");
    player.see("A guild needs a name.");
    player.tap("Found one");
    player.fill(1, "Moon over the River");
    player.tap("Found it");
    player.see("Moon over the River is founded.");
});

} // namespace
