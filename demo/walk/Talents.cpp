/*
 * One visit to the window of talents: a study raises a talent by a level, the next talent has to
 * wait, and another tab shows the formations.
 */
#include "demo/walk/Walk.h"

namespace {

// The player studies a talent, and has to wait before the next one.
const Walk talents("talents", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_research");
    player.see("Sword Drill");
    player.picture("talents");
    player.tap("Sword Drill");
    player.see("Sword Drill, level 2");
    player.see("The next level takes");
    player.picture("chosen");
    player.see("Battle force +60 a level.");
    // The force before the study. One level adds the 60 named above, so 19614 is expected
    // afterwards.
    player.see("19554");
    player.tap("Study");
    player.film("raised", {100, 220, 500, 300}, 8, 0.1);
    player.see("Sword Drill, level 3");
    player.see("63200");
    player.see("19614");
    player.tap("Iron Wall");
    player.see("Waiting");
    player.picture("waits");
    player.tap("Art of War"); // too high for him
    player.picture("too-high");
    player.tap("Lines");
    player.see("Crane's Wing");
    // The other tab must replace the list, not add to it.
    player.seeNoMore("Sword Drill");
    player.picture("formations");
    player.close();
    player.seeNoMore("Crane's Wing");
});

} // namespace
