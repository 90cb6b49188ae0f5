/*
 * Two walks of two days each. The first function changes something, and the second starts the game
 * again and finds it, so the pair holds only if the change outlasts the day. The second days use
 * start and text_goon instead of enterGame, for the hero exists already.
 */
#include "demo/walk/Walk.h"

namespace {

void change(Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_setting");
    player.see("Zhao Yun");
    player.pass(0.5);
    player.picture("account");
    player.tap("Settings");
    player.tap("Music");
    player.tap("Buy stamina");
    player.pass(0.5);
    player.picture("settings");
    player.tap("Assistant");
    player.tap("Burn incense");
    player.pass(0.5);
    player.picture("assistant");
    player.close();
    // 120 + 20 makes 140 at one tap, since Buy stamina was switched above.
    player.tap("120/200"); // without a question
    player.see("140/200");
}

void findItSo(Walker& player) {
    player.start();
    player.tap("text_goon");
    player.seeCity();
    // Another 20 at one tap: the switch has stayed as it was.
    player.tap("140/200");
    player.see("160/200");
    player.openFeature("toolbar_setting");
    player.tap("Settings");
    player.pass(0.5);
    player.picture("next-day");
    player.tap("Home page");
    player.seeNoMore("Ask before I pay");
    player.picture("web");
}

// What the player has changed is so on the next day, too.
const Walk settings("settings", change, findItSo);

void getAccount(Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_setting");
    player.see("You play as a guest");
    player.tap("I have one");
    player.pass(0.3);
    player.picture("old-account");
    player.tap("Back");
    player.tap("New account");
    player.fill(1, "yun");
    player.fill(2, "plum tree");
    player.fill(3, "pear-tree");
    // Fields 2 and 3 differ, so no account is made, and the page stays open for another try.
    player.tap("New account");
    player.see("The passwords differ.");
    player.pass(4);
    player.picture("refused");
    player.fill(1, "yun@example.org");
    player.fill(2, "plum-tree");
    player.fill(3, "plum-tree");
    player.pass(1);
    player.tap("New account");
    player.see("Your account is ready");
    player.picture("registered");
    player.seeNoMore("You play as a guest");
    // The window has closed after the success and must be opened again.
    player.openFeature("toolbar_setting");
    player.see("You play on");
    player.pass(0.5);
    player.picture("no-guest");
}

void comeBack(Walker& player) {
    player.start();
    player.pass(2);
    player.picture("remembered");
    player.tap("text_goon");
    player.seeCity();
    // Nothing is typed on this day: the account is still known, and the guest's hero has come
    // along.
    player.see("Zhao Yun");
}

// A guest gets an account, and finds his hero there on the next day.
const Walk guest("guest-account", getAccount, comeBack);

} // namespace
