/*
 * Plays the dungeon twice against the demo server, once battle by battle and once with the sweep.
 * Both walks start from openDungeon and count on the keepers standing as a new player finds them.
 * The screen is checked by its texts, and the experience by what the server has on record. The
 * order of taps matters, since several of them are meant to be refused until earlier steps are
 * done.
 */
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

void openDungeon(Walker& player) {
    player.enterGame();
    player.openActivity("top_formation");
    player.see("Gate of Life");
    player.pass(0.5);
}

// One battle against a keeper, whom the player beats.
void fight(Walker& player, const std::string& keeper) {
    // The keeper has to be in view already. The window of success stays open, and closing it is
    // left to the caller.
    player.tap(keeper);
    player.tap("battle_txt_btn_skip_up");
    player.see("formation_battleSuccess");
    player.pass(1);
}

// Asks for the exact total since the walk began, not for the latest gain. With a first level of
// 10, 630 learnt means 460 + 630 = 1090.
void hasLearnt(Walker& player, int experience) {
    const PlayerFeature& role = player.server.player().feature<PlayerFeature>();
    player.wait("he has learnt " + std::to_string(experience),
                [&] { return role.has(GamePropertyKeys::CURRENT_EXP) == 46 * role.firstLevel() + experience; });
}

// The player fights his way through the first point, and the next one opens.
const Walk dungeon("dungeon", [](Walker& player) {
    openDungeon(player);
    player.picture("dungeon");
    // Nothing is won yet, so this tap must be refused.
    player.tap("Gate of Sight");
    player.see("The points before it bar the way.");
    player.picture("locked");
    player.seeNoMore("bar the way");
    player.tap("Long Snake");
    player.see("when Eight Gates is broken");
    player.pass(0.5);
    player.picture("closed");
    player.swipe({300, 300}, {600, 300}); // back
    player.tap("Gate of Life");
    player.see("Tap whom you want to fight");
    player.picture("keepers");
    // Refused as long as his men stand. The same tap starts his battle further down, after the
    // Spearmen and the Archers.
    player.tap("Niu Jin");
    player.see("He fights once all his men are beaten.");
    player.tap("Spearmen");
    player.see("battle_txt_btn_skip_up");
    player.pass(1);
    player.picture("battle");
    player.tap("battle_txt_btn_skip_up");
    player.see("formation_battleSuccess");
    player.pass(1.5);
    player.picture("won");
    player.see("Experience +630");
    player.close();
    // Read before the next battle, which could add to the total.
    hasLearnt(player, 630);
    fight(player, "Archers");
    player.close();
    player.see("formation_point_unlock");
    player.picture("their-leader");
    fight(player, "Niu Jin");
    player.close();
    player.see("formation_point_pass");
    player.pass(1);
    // No label leads on from here, so a place is tapped. Niu Jin's absence shows that the first
    // point is left behind.
    player.tapAt(player.at(20, 300));
    player.seeNoMore("Niu Jin");
    player.picture("next-point");
    player.close();
    player.seeCity();
});

// His men sweep away whom he could fight, and what they bring is read when they are done.
const Walk sweep("dungeon-sweep", [](Walker& player) {
    openDungeon(player);
    player.tap("formation_wipeOut");
    player.see("00:30");
    player.picture("begins");
    player.pass(16);
    player.see("Archers");
    // This tap tries to leave with about 14 of the 30 seconds to go. After 32 seconds the same tap
    // puts the report away.
    player.tapAt(player.at(30, 200));
    player.see("Your men are still sweeping the dungeon.");
    player.pass(16);
    player.see("420 experience and");
    player.see("440 experience");
    // 420 + 440, the two gains just read.
    hasLearnt(player, 860);
    player.picture("done");
    player.tapAt(player.at(30, 200));
    player.seeNoMore("experience and");
    player.tap("formation_wipeOut"); // the leader has nobody left
    player.see("Niu Jin");
    player.tap("formation_stopWipOut");
    player.seeNoMore("formation_stopWipOut");
    player.pass(1);
    player.picture("swept");
    player.tap("Reset");
    player.see("Let all keepers return");
    player.picture("question");
    player.tap("Yes");
    player.see("9 left today");
    player.tap("formation_wipeOut");
    player.see("00:30");
});

} // namespace
