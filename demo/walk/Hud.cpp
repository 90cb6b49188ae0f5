/*
 * Two walks use the HUD as a finger would and take pictures on the way. The first starts at level
 * 1 and raises the player on the server, checking which buttons have come. The second sets up
 * buffs, queues and counters on the server just before it looks for them on the screen. Each step
 * needs the screen that the last one left.
 */
#include "demo/server/BuffsFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/QueuesFeature.h"
#include "demo/server/RightsFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/cooldowns/CdQueueTypes.h"

namespace {

// Features open level by level, and the HUD grows with them.
const Walk rising("hud-rising", [](Walker& player) {
    player.server.firstLevel = 1;
    player.enterGame();
    player.pass(1);
    player.picture("beginner");
    RightsFeature& rights = player.server.player().feature<RightsFeature>();
    // Four rises, from level 1 to 5; the loop further down adds seven more, to 12.
    for (int level = 2; level <= 5; ++level)
        rights.rise();
    for (const char* opened : {"toolbar_upgrade", "toolbar_deploy", "tutor_circle"})
        player.see(opened);
    player.picture("level-5");
    for (int level = 6; level <= 12; ++level)
        rights.rise();
    player.see("toolbar_guild"); // all of them fly in, one after the other
    player.wait("the last one has landed", [&] { return player.sees("questTrack_up"); });
    player.picture("level-12");
    player.see("top_arena"); // the board has opened for its new buttons
    player.pass(0.5);
    player.picture("board");
});

// What the player has, what does him good, what he waits for.
const Walk belongings("hud", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    player.picture("city");
    DemoPlayer& role = player.server.player();

    player.tap("120/200");
    player.see("Buy 20 stamina for 20 gold?");
    player.picture("stamina");
    player.tap("Yes");
    player.see("140/200");

    role.feature<BuffsFeature>().add(5);
    player.pass(0.5);
    player.holdAt(player.at(70, 95));
    player.see("Mountain spring");
    player.picture("buffs");
    player.letGo();

    // 95 seconds read 01:35, so the 01:32 tapped below comes three seconds later. The two passes
    // in between use up two of them, and longer ones would let that label go by.
    role.feature<QueuesFeature>().begin(CdQueueTypes::TYPE_EQUIP, 95);
    role.feature<QueuesFeature>().begin(CdQueueTypes::TYPE_EQUIP, 600);
    player.pass(1.5);
    player.tap("main_qiang");
    player.pass(0.5);
    player.picture("queues");
    player.tap("01:32");
    player.see("End the wait for 4 gold?");
    player.picture("question");
    player.tap("Yes");
    // A second later, a wait still running would read 01:31.
    player.seeNoMore("01:31");
    player.pass(1);
    player.picture("free");

    player.swipe(player.at(-146, 80), player.at(-146, 400));
    player.see("top_rune");
    player.picture("board");
    role.feature<DailyCountersFeature>().count(DailyCounterTypes::COIN_RUNE, -10);
    player.seeNoMore("top_rune"); // nothing is left of it today
    player.pass(0.5);

    player.swipe(player.at(-140, -45), player.at(-300, -45));
    player.see("toolbar_guild");
    player.picture("second-page");
    // Starts where the last swipe ended, but goes 40 down instead of 160 to the left, so the bar
    // leaves rather than turning its page.
    player.swipe(player.at(-300, -45), player.at(-300, -5));
    player.seeNoMore("toolbar_guild");
    player.picture("put-away");
});

} // namespace
