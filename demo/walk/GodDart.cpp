/*
 * One walk plays the dart game from the button on the board to the last dart. The wheel is a
 * picture without names to tap, so `throwDart` aims at points measured from its middle. Between
 * throws the wheel has to be spun anew.
 */
#include "core/ui/core/StageLayers.h"
#include "demo/walk/Walk.h"

namespace {

void throwDart(Walker& player, Point fromMiddle) {
    // An offset of {-70, -60} thus ends up 70 left of the middle, with -320 as its height.
    player.tapAt(player.at(StageLayers::WIN_WIDTH / 2.0 + fromMiddle.x, fromMiddle.y - 260));
}

// The player throws all darts at the wheel, and cannot leave while it turns.
const Walk darts("darts", [](Walker& player) {
    player.enterGame();
    player.tapAt(player.at(-146, 10));
    player.pass(0.5);
    player.swipe(player.at(-146, 360), player.at(-146, 120)); // the button is among the last ones
    player.pass(1);
    player.picture("board");
    player.tap("top_goddart");
    player.see("Throws");
    player.pass(1);
    player.picture("wheel");
    player.tap("Spin");
    player.pass(0.5);
    player.picture("turning");
    // Must have no effect while the wheel turns: the prompt below still appears.
    player.close();
    player.see("Touch it to throw your dart");
    player.seeNoMore("Touch it to throw your dart");
    throwDart(player, {-70, -60});
    player.film("hit", {200, 120, 560, 520}, 9, 0.1);
    player.see("You win 20 gold.");
    player.see("goddart_dart");
    player.picture("hit");
    // Four more throws after the first make five, and then no further one is offered.
    for (const Point place : {Point{100, 0}, Point{20, 110}, Point{-90, 40}, Point{50, -80}}) {
        player.tap("Once more");
        player.tap("Spin");
        throwDart(player, place);
        player.see("goddart_dart");
    }
    player.seeNoMore("Once more");
    player.picture("last-dart");
    player.close();
    player.seeCity();
});

} // namespace
