/*
 * Plays one long visit to the holy city in a single session, so each step starts from the screen
 * that the one before it left. Taps and waits alternate with checks of what can be read, and
 * pictures record the stages. The label "Hide figures" tells that he is in the holy city, while
 * seeCity() follows each trip back.
 */
#include "demo/walk/Walk.h"

namespace {

// The second between the taps lets the map open before a city is looked for on it.
void travel(Walker& player, const std::string& city) {
    player.tap("main_world");
    player.pass(1);
    player.tap(city);
}

// All players meet in the holy city. One goes there, looks at the others, and comes again and again.
const Walk holyCity("holy-city", [](Walker& player) {
    player.enterGame();
    player.tap("main_world");
    player.pass(1);
    player.picture("the-way");
    player.tap("holycity");
    player.see("Cai Yan");
    player.pass(0.5);
    player.picture("arrival");
    player.pass(3);
    player.picture("a-crowd");
    player.tap("Lv.53 Kan Ze");
    player.see("Talk in private");
    player.picture("somebody-on-his-way");
    player.tap("Master Sima Hui");
    player.see("Three paths lead here");
    player.pass(0.5);
    player.picture("a-talk");
    player.close();

    player.tap("Hide figures");
    player.tapAt(player.at(480, 430));
    player.pass(0.7);
    player.picture("alone");
    player.pass(2);
    player.tap("Mi Zhu");
    player.see("Talk in private");
    player.picture("a-player");
    player.tap("Talk in private");
    player.see("Say something");
    player.close();
    // Puts the label back to "Hide figures", which the later checks look for.
    player.tap("Show figures");
    player.tapAt(player.at(-281, 340)); // the list's arrow
    player.server.happen("visitor");
    player.pass(6);
    player.picture("the-list-aside");
    // With the list aside its arrow is 250 further right, from -281 to -31.
    player.tapAt(player.at(-31, 340));

    travel(player, "peachgarden");
    player.pass(1);
    player.seeCity();
    player.pass(1);
    player.picture("back-home");
    player.swipe(player.at(-146, 80), player.at(-146, 400)); // the board above reaches down to the tool bar
    player.see("top_rune");
    player.swipe(player.at(-140, -45), player.at(-300, -45));
    player.see("toolbar_guild");
    player.tapAt(player.at(-146, 495));
    player.pass(0.5);
    travel(player, "holycity");
    player.see("Hide figures");
    player.pass(2);
    player.picture("there-again");
    player.tap("main_world");
    player.pass(1);
    // Closing the map without a choice must leave him where he was.
    player.close();
    player.see("Hide figures");

    player.loseLink(); // and he plays on where he was
    player.see("Hide figures");
    player.pass(2);
    player.picture("the-next-day");
    travel(player, "peachgarden");
    player.pass(1);
    player.seeCity();
});

} // namespace
