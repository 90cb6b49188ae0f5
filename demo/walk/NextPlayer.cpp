#include "demo/server/BuffsFeature.h"
#include "demo/server/QueuesFeature.h"
#include "demo/walk/Walk.h"
#include "game/features/cooldowns/CdQueueTypes.h"

namespace {

// The link is lost, and without starting the application anew a friend plays: nothing is left of who was there before.
const Walk nextPlayer("next-player", [](Walker& player) {
    player.enterGame();
    player.tap("120/200");
    player.tap("Don't ask again");
    player.tap("Yes");
    player.see("140/200");
    player.server.player().feature<BuffsFeature>().add(5);
    player.server.player().feature<QueuesFeature>().begin(CdQueueTypes::TYPE_EQUIP, 600);
    player.pass(1);
    player.tap("main_qiang");
    player.tap("main_world");
    player.pass(1);
    player.tap("willowford");
    player.pass(3);
    player.seeCity();
    player.picture("before");

    player.server.hangUp();
    player.tap("OK");
    player.server.firstLevel = 1;
    player.signUp();
    player.see("Lin");
    player.pass(1);
    player.picture("after");
    player.tap("120/200");
    player.see("Buy 20 stamina for 20 gold?");
});

} // namespace
