/*
 * Plays one visit to the six arts window from top to bottom: practising, studying, resting, and
 * practising again for gold. Each amount expected on the screen rests on the steps before it, so a
 * step added or moved changes the numbers that follow.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/DailyCounterTypes.h"

namespace {

// The hero practises until his reels stop, tries again, and studies archery with what he has got.
const Walk sixArts("six-arts", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_sixarts");
    player.see("Culture: 260");
    player.see("You can practise 10 more times today.");
    player.pass(0.5);
    player.picture("before");
    player.tap("Practise");
    // Filming comes straight after the tap, since the reels have to be caught before the result is
    // checked.
    player.film("reels", {12, 100, 466, 180}, 16, 0.2);
    player.see("2 of 6: 50 culture and 0 cultivation");
    player.pass(0.5);
    player.picture("thrown");
    player.tap("Try again");
    player.see("3 of 6");
    player.pass(0.6);
    player.tap("Try again");
    player.see("5 of 6: 140 culture and 6 cultivation");
    player.pass(0.6);
    player.tap("Keep it");
    player.see("Culture: 470");
    player.see("Cultivation: 306");

    player.tap("sixArts_icon_4001");
    player.pass(0.6);
    player.tap("Study");
    player.see("Study Archery?");
    player.tap("Yes");
    player.film("studied", {483, 62, 465, 525}, 8, 0.1);
    // This is 100 less than the 470 seen before the study.
    player.see("Culture: 370");
    player.tap("sixArts_2");
    player.see("Bamboo");
    // The finger stays down until letGo, so the text and the picture have to be taken in between.
    player.hold("sixArts_3");
    player.see("Next:");
    player.picture("friends");
    player.letGo();
    player.tap("sixArts_btn");
    player.see("Rest for a while?");
    player.tap("Yes");
    player.pass(1);
    player.picture("rested");
    player.tap("sixArts_btn");
    player.see("The vessel is full.");
    player.pass(0.6);

    // The server's counter is changed directly, which brings the walk to the practice that costs
    // gold without playing all those before it.
    player.server.player().feature<DailyCountersFeature>().count(DailyCounterTypes::SIXART_CULTURE, -7);
    player.tap("Practise");
    player.see("10 gold");
    player.picture("price");
    player.tap("Yes");
    player.see("1 of 6");
    player.loseLink(); // what he has paid for waits for him
    player.openFeature("toolbar_sixarts");
    player.see("1 of 6");
    player.see("Bamboo");
});

} // namespace
