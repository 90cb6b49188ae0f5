#include "demo/walk/Walk.h"

namespace {

void buyWithoutQuestions(Walker& player) {
    player.enterGame();
    player.tap("120/200");
    player.see("Buy 20 stamina for 20 gold?");
    player.pass(0.5);
    player.tap("Don't ask again");
    player.picture("question");
    player.tap("Yes");
    player.tap("140/200");
    player.see("160/200");
}

void buyOnTheNextDay(Walker& player) {
    player.start();
    player.tap("text_goon");
    player.seeCity();
    player.tap("160/200");
    player.see("180/200");
}

void lendThePhone(Walker& player) {
    player.start();
    player.tap("text_login");
    player.tap("New account");
    player.fill(1, "lin@example.org");
    player.fill(2, "plum-tree");
    player.fill(3, "plum-tree");
    player.tap("text_start_up");
    player.see("selectchar_create");
    player.fill(1, "Lin");
    player.tap("text_start_up");
    player.seeCity();
    player.tap("120/200");
    player.see("Buy 20 stamina for 20 gold?");
    player.picture("friend");
}

// Who buys stamina and does not want to be asked again is left in peace, but a friend who plays on his phone is asked.
const Walk stamina("stamina", buyWithoutQuestions, buyOnTheNextDay, lendThePhone);

} // namespace
