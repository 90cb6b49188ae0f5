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
    player.doubleTap("140/200"); // in haste, and meant once
    player.see("160/200");
    player.pass(1);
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
    player.signUp();
    player.tap("120/200");
    player.see("Buy 20 stamina for 20 gold?");
    player.picture("friend");
}

// Who buys stamina and does not want to be asked again is left in peace, but a friend who plays on his phone is asked.
const Walk stamina("stamina", buyWithoutQuestions, buyOnTheNextDay, lendThePhone);

} // namespace
