/*
 * Leads the player through the house in two walks: one makes a whole run from the choice of what
 * to seek to the chest, the other has its run cut short and fetches the chest after a new login.
 * The helpers throw the dice and close the cards, and each waits for what its step must bring
 * before the next tap. The cards are expected in a fixed order, so another order on the server
 * would stop the first walk.
 */
#include "demo/walk/Walk.h"

namespace {

// finds tells in which state the house must be: a choice for a new run, "blackhouse_nofinish" for
// one that was cut short.
void enterHouse(Walker& player, const std::string& finds) {
    player.openActivity("top_blackhouse");
    player.see(finds);
    player.pass(1);
}

// The white die leads to a card, whose own dice fall after that.
void throwDie(Walker& player, const std::string& card) {
    player.tap("blackhouse_btn1");
    player.see(card);
    player.pass(1);
}
void throwForCard(Walker& player) {
    player.tap("blackhouse_btn2");
    player.see("blackhouse_close");
    player.pass(0.5);
}
void closeCard(Walker& player) {
    player.tap("blackhouse_close");
    player.seeNoMore("blackhouse_close");
}

// A whole run: what the player seeks, the rooms, a ghost that he puts off and then beats, the way out, and his chest.
const Walk blackHouse("black-house", [](Walker& player) {
    player.enterGame();
    enterHouse(player, "Open the riddle box");
    player.picture("choice");
    player.tap("Open the riddle box");
    player.see("half of the riddle");
    player.pass(1);
    player.picture("story");
    closeCard(player);
    player.picture("house");

    // Done without throwDie() and throwForCard(), to take a film and pictures between the steps.
    player.tap("blackhouse_btn1");
    player.film("die", {700, 360, 260, 280}, 9, 0.25);
    player.see("The tea table");
    player.pass(1);
    player.picture("card");
    player.tap("blackhouse_btn2");
    player.pass(1);
    player.picture("card-dice");
    player.see("blackhouse_close");
    player.pass(0.5);
    player.picture("charm");
    closeCard(player);
    throwDie(player, "The talking door");
    player.picture("riddle");
    closeCard(player);

    throwDie(player, "Whispers below the stairs");
    throwForCard(player);
    closeCard(player);
    player.see("Meet it");
    player.pass(1);
    player.picture("ghost");
    player.tap("Later");
    player.see("Turns that it waits: 3");
    player.pass(1);
    player.picture("put-off");
    player.tap("Turns that it waits: 3");
    player.see("Grandfather Lantern");
    player.pass(1);
    player.picture("boss");
    player.tap("blackhouse_btn2");
    player.pass(1.5);
    player.picture("boss-dice");
    player.film("round", {0, 200, 960, 440}, 20, 0.5);
    // The number of rounds is not fixed, so this goes on until the name is gone, and taps only
    // while the dice button is there.
    while (player.sees("Grandfather Lantern")) {
        if (player.sees("blackhouse_btn2"))
            player.tap("blackhouse_btn2");
        player.pass(1);
    }
    player.picture("won");

    throwDie(player, "An empty room");
    closeCard(player);
    throwDie(player, "The bell in the attic");
    closeCard(player);
    player.tap("Meet it");
    player.see("blackhouse_btn2");
    player.pass(1);
    player.picture("escape");
    // Ends with the garden card and not with the dice button, which may be away between two
    // throws.
    while (!player.sees("Out in the garden")) {
        if (player.sees("blackhouse_btn2"))
            player.tap("blackhouse_btn2");
        player.pass(1);
    }
    player.pass(1);
    player.picture("garden");
    closeCard(player);
    player.see("3 silver ore");
    player.pass(0.5);
    player.picture("reward");
    // The second chest doubles the three ores seen above, so the message has to say × 6.
    player.tap("Two, for 20 gold");
    player.see("Open a second chest for 20 gold?");
    player.picture("two-chests");
    player.tap("Yes");
    player.see("You get Silver ore × 6.");
    player.see("blackhouse_finish");
    player.pass(0.5);
    player.picture("end");
});

// The house keeps a chest for whoever was called away. Afterwards another run begins.
const Walk chest("black-house-chest", [](Walker& player) {
    player.enterGame();
    enterHouse(player, "Open the riddle box");
    // Another choice than in the walk above; the new run further down takes a third one.
    player.tap("Look for the lost lantern");
    player.see("hundredth birthday");
    closeCard(player);
    player.tap("Steady hand");
    player.see("Have a steady hand for 5 gold a throw?");
    player.tap("Yes");
    player.see("Steady, 5 gold");
    player.pass(0.5);
    player.tap("blackhouse_plus");
    player.see("Buy a cup of warm tea for 10 gold?");
    player.tap("Yes");
    player.see("× 9");
    player.pass(0.5);
    player.picture("prepared");
    player.server.happen("dawn");
    player.see("Out in the garden");

    // The link goes while the garden card is still open and the chest not yet taken, so the server
    // has to keep it until the next login.
    player.loseLink();
    player.seeCity();
    enterHouse(player, "blackhouse_nofinish");
    player.picture("chest");
    player.tap("blackhouse_box");
    player.see("a book of beasts");
    player.tap("One chest");
    player.see("blackhouse_finish");
    player.tap("Begin anew");
    player.tap("Hear the forgotten song");
    player.see("hums the same tune");
    closeCard(player);
    player.see("New runs today: 9");
    player.picture("another-run");
    player.close();
    player.seeCity();
});

} // namespace
